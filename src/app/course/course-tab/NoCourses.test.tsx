import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import * as navigation from '@/app/navigation/navigate';
import {APP_IDS} from '@/constants/subjects';
import {chain} from '@/localization/catalogue';
import {userModel} from '@/models/user/userModel';
import {NoCourses} from './NoCourses';

const {ALL, ENGLISH, ART} = APP_IDS;

test.each([
  ['is offered for a subject that it has not begun', ART, true],
  ['is not offered where it has a level', ENGLISH, false],
  ['is not offered for all subjects together', ALL, false],
])('the placement test of a child without courses %s', async (_, appId, isOffered) => {
  serve({'GET /s/user': {id: 7, userApps: {[ENGLISH]: {level: 2}}}});
  const open = jest.spyOn(navigation, 'navigate').mockClear().mockResolvedValue();
  await userModel.getUserInfo();
  render(<NoCourses appId={appId} />);
  const link = screen.queryByText(chain.course.startSurvey);
  if (link) fireEvent.click(link);
  expect(open.mock.calls).toEqual(isOffered ? [['UserInfoPage', expect.objectContaining({appId})]] : []);
});
