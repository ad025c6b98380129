import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import * as navigation from '@/app/navigation/navigate';
import {APP_IDS} from '@/constants/subjects';
import {chain} from '@/localization/catalogue';
import {userModel} from '@/models/user/userModel';
import {NoCourses} from './NoCourses';

const {ALL, ENGLISH, ART} = APP_IDS;
/** The service's ids of the series that a child begins with. */
const [GENERAL, DRAWING] = [1, 17];
/** The service's number for children who take classes alone. */
const ALONE = 1;

test.each([
  ['is offered for a subject that it has not begun', ART, 2, {appId: ART, seriesId: DRAWING}],
  ['is offered for classes alone', ENGLISH, 0, {appId: ENGLISH, seriesId: GENERAL, isOneOnOne: true}],
  ['is not offered where it has a level', ENGLISH, 2, undefined],
  ['is not offered for all subjects together', ALL, 2, undefined],
])('the placement test of a child without courses %s', async (_, appId, level, form) => {
  serve({'GET /s/user': {id: 7, oneOnOne: ALONE, userApps: {[ENGLISH]: {level}}}});
  const open = jest.spyOn(navigation, 'navigate').mockClear().mockResolvedValue();
  await userModel.getUserInfo();
  render(<NoCourses appId={appId} />);
  const link = screen.queryByText(chain.course.startSurvey);
  if (link) fireEvent.click(link);
  expect(open.mock.calls).toEqual(form ? [['UserInfoPage', form]] : []);
});
