import {serve} from '@test/serve';
import {APP_IDS} from '@/constants/subjects';
import {userModel} from '@/models/user/userModel';
import {exchangeLessons} from './exchangeLessons';

/** The service's numbers of courses, and of the teachers whose classes a child may take. */
const [IN_GROUPS, ALONE] = [0, 1];
const [CHINESE, ALL] = [1, 2];
/** What it calls all courses of a subject; other numbers stand for one series. */
const ALL_SERIES = 0;
const {ENGLISH, MATH_K12} = APP_IDS;

type Family = {version?: number; credits?: number; yuan?: number};

test.each<[string, Family, APP_IDS, number, number]>([
  ['Chinese teachers, if the child has no others', {version: CHINESE, credits: 5}, ENGLISH, IN_GROUPS, CHINESE],
  ['all teachers, if a credit is left', {version: ALL, credits: 1}, ENGLISH, IN_GROUPS, ALL],
  ['all teachers, if the wallet can pay for a class', {version: ALL, yuan: 35}, ENGLISH, IN_GROUPS, ALL],
  ['Chinese teachers, if the family can’t pay for others', {version: ALL, yuan: 34}, ENGLISH, IN_GROUPS, CHINESE],
  ['any teachers, if the service names none', {}, ENGLISH, IN_GROUPS, 0],
  ['the only teachers of a course for one child', {version: ALL}, ENGLISH, ALONE, 0],
  ['the only teachers of another subject', {version: ALL}, MATH_K12, IN_GROUPS, 0],
])('scholarship becomes lessons with %s', async (_, family, appId, courseId, teachVersion) => {
  const {version, credits = 0, yuan = 0} = family;
  const ordered: unknown[] = [];
  userModel.getUserInfo.clearCache();
  serve({
    'GET /s/user': {id: 1, version},
    'GET /products/summary': ({query}) => ({left: query?.seriesId === ALL_SERIES ? credits : 0}),
    'GET /wallet/balance': {totalBalance: yuan},
    'GET /scholarship/exchanges': [],
    'POST /scholarship/exchanges': ({body}) => {
      ordered.push(body);
      return {};
    },
  });
  expect(await exchangeLessons({appId, courseId}, 2)).toBe('done');
  expect(ordered).toEqual([expect.objectContaining({appId, amount: 2, teachVersion})]);
});
