import dayjs from 'dayjs';
import coin from '@/art/badge/coin.svg';
import {TaskId} from '@/constants/tasks';
import {AwardType, type CoinEntry} from '@/models/mall/mallRecords';
import {CoinRules} from '../coinRules';
import {byMonth, describeEntry} from './coinEntry';

const iconOf = (taskId: number) => CoinRules.find(({taskIds}) => taskIds.includes(taskId))?.icon;
const {task, activity, compensation, return: returned} = AwardType;

test.each<[string, Partial<CoinEntry>, string, unknown, string]>([
  [
    'a task',
    {awardType: task, taskId: TaskId.AttendLessonInTime},
    '准时上课',
    iconOf(TaskId.AttendLessonInTime),
    '+50',
  ],
  ['a gift', {awardType: 0 as AwardType, giftId: 4, taskId: 0}, '兑换礼物', iconOf(0), '-50'],
  ['a gift that was not sent', {awardType: returned, giftId: 4, taskId: 0}, '取消发货金币返还', iconOf(0), '+50'],
  ['a compensation', {awardType: compensation, taskId: 0}, '系统补偿', iconOf(0), '+50'],
  ['an activity', {awardType: activity, taskId: 0}, '活动赠送', coin, '+50'],
  ['neither task nor gift', {awardType: task}, '活动赠送', coin, '+50'],
  ['a task that has no rule', {awardType: task, taskId: 99}, '活动赠送', coin, '+50'],
])('%s', (_, entry, title, icon, amount) => {
  expect(describeEntry({amount: 50, ...entry} as CoinEntry)).toMatchObject({title, icon, amount});
});

test('a row opens only if it has both a remark and a time', () => {
  const awardedTime = dayjs('2026-12-22T19:55').unix();
  const lesson = {amount: 50, awardType: task, lessonName: '12', courseName: '英语基础课程', awardedTime};
  expect(describeEntry({...lesson, remark: '准时进教室'}).detail).toBe(
    '12-22 19:55\u3000英语基础课程 Lesson 12 准时进教室',
  );
  expect(describeEntry(lesson).detail).toBeUndefined();
  expect(describeEntry({...lesson, remark: '准时进教室', awardedTime: 0}).detail).toBeUndefined();
});

test('the ledger is grouped by months of the phone’s time zone, in the order of its entries', () => {
  const at = (time: string) => ({awardedTime: dayjs(time).unix()});
  const [october, timeless, september] = [at('2026-10-01T00:00'), {awardedTime: 0}, at('2026-09-30T23:59')];
  expect(byMonth([october, timeless, september])).toEqual([
    {title: '2026年10月', data: [october, timeless]},
    {title: '2026年09月', data: [september]},
  ]);
});
