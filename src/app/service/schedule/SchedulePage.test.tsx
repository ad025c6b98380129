import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {membershipModel} from '@/models/camp/membershipModel';
import {SchedulePage} from './SchedulePage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));
jest.mock('./booked/AppointmentTabCon', () => ({AppointmentTabCon: () => null}));
/** The service's series of picture books. */
const mockCamp = 41;
jest.mock('./finished/LessonTabCon', () => ({
  LessonTabCon: () => (jest.requireActual('./finished/readingRights').useCanRead(mockCamp) ? 'open' : 'locked'),
}));

test.each([
  ['membership', {serverTime: 100, expiredAt: 200}, 0],
  ['credits', {}, 5],
])('the picture books of finished classes are open to a family with %s', async (_, membership, left) => {
  membershipModel.resetWithStore();
  serve({'GET /s/user': {id: 7}, 'GET /s/memberships': membership, 'GET /products/summary': {left, frozen: 0}});
  signIn();
  render(<SchedulePage />);
  fireEvent.click(screen.getAllByRole('tab')[1]!);
  await screen.findByText('open');
});
