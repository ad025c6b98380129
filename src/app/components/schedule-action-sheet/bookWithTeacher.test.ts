import {serve} from '@test/serve';
import {BUSINESS_ENTITY_IDS} from '@/constants/businessEntities';
import {APP_IDS} from '@/constants/subjects';
import {resetStore} from '@/models/core/Model';
import * as transport from '@/models/core/transport';
import {productSummaryModel} from '@/models/product/productSummaryModel';
import {pageWaits} from '../kit/loading/Loading';
import {bookWithTeacher} from './bookWithTeacher';

const exchange = jest.spyOn(transport, 'exchange');
const CLASS_AT = 1_800_000_000;
/** The service's id of this length. */
const HALF_AN_HOUR = 1;
const lesson = {lessonId: 1, courseId: 2, appId: APP_IDS.ENGLISH, businessEntityId: BUSINESS_ENTITY_IDS.t_arvo_cn};

test('if another child is chosen while the length of a class is loading, the class is not booked', async () => {
  const getDuration = async () => {
    resetStore();
    return 1;
  };
  expect(await bookWithTeacher(lesson, CLASS_AT, getDuration)).toBe(false);
  expect(exchange).not.toHaveBeenCalled();
});

test('a class without a choice of lengths is booked for half an hour', async () => {
  const booked: unknown[] = [];
  serve({
    'POST /schedules/teachers/*/appointments': ({body}) => void booked.push(body),
    'GET /products/summary': {left: 9},
  });
  expect(await bookWithTeacher(lesson, CLASS_AT, async () => undefined)).toBe(true);
  expect(booked).toMatchObject([{lessonId: 1, courseId: 2, beginAt: CLASS_AT, durationId: HALF_AN_HOUR}]);
  // The page can be used again, and the family sees how many lessons it has left.
  expect(pageWaits.getState().waits).toEqual([]);
  await new Promise(resolve => setTimeout(resolve));
  expect(productSummaryModel.state.root.left).toBe(9);
});
