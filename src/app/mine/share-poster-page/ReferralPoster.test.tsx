import {fireEvent, render} from '@testing-library/react';
import {serve} from '@test/serve';
import {PosterDrawnContext} from '@/app/components/share/posterDrawn';
import {userModel} from '@/models/user/userModel';
import {ReferralPoster} from './ReferralPoster';

test.each([
  ['its picture and the child’s photo', 'ann.jpg'],
  ['its picture, if the child has no photo', undefined],
])('a poster can be shared once it shows %s', async (_, headerSmall) => {
  serve({'GET /s/user': {id: 1, headerSmall}});
  await userModel.getUserInfo();
  const reportDrawn = jest.fn();
  const location = 'home';
  const places = {locations: {home: {cid: 1, channel: 'app'}}, avatarX: 0, avatarY: 0, codeX: 0, codeY: 0};
  const {container} = render(
    <PosterDrawnContext value={reportDrawn}>
      <ReferralPoster poster={{name: 'english.png', ...places}} location={location} />
    </PosterDrawnContext>,
  );
  const [picture, face] = container.querySelectorAll('img');
  if (headerSmall) fireEvent.load(face!);
  expect(reportDrawn).not.toHaveBeenCalled();
  fireEvent.load(picture!);
  expect(reportDrawn.mock.calls).toEqual([[true]]);
});
