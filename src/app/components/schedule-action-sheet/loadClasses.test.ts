import dayjs from 'dayjs';
import {serve} from '@test/serve';
import {RoomTypeId} from '@/constants/roomTypes';
import {APP_IDS} from '@/constants/subjects';
import {changeSignIn} from '@/models/core/signIn';
import {scheduleModel} from '@/models/schedule/scheduleModel';
import {loadClasses} from './loadClasses';

const today = dayjs();
const tomorrow = today.add(1, 'day');

test.each([
  ['on a holiday to a family with enough credits', {left: 2}, {}, tomorrow, 1],
  ['on a holiday to a family with enough money', {left: 0}, {totalBalance: 65}, tomorrow, 1],
  ['on a holiday to no other family', {left: 1}, {totalBalance: 64}, tomorrow, 0],
  ['on another day to all', {left: 0}, {}, today, 1],
])('classes are offered %s', async (_, summary, wallet, day, count) => {
  changeSignIn();
  serve({
    'GET /s/my/products/summary': summary,
    'GET /s/cashBilling/my/wallet/balance': wallet,
    'GET /s/schedules/holidays': [tomorrow.unix()],
    'GET /s/lessons/*/schedules': [{id: 1, beginAt: day.unix()}],
  });
  const wish = {appId: APP_IDS.ENGLISH, lessonId: 5, roomType: RoomTypeId.TwoStudent, businessEntityId: 3, day};
  await loadClasses(wish, () => true);
  expect(scheduleModel.state).toHaveLength(count);
});
