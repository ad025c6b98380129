import {moveObstacle} from './moveObstacle';

/** The service's ids of rooms for four children and for one, and of lengths. */
const [FOUR_SEATS, ONE_SEAT] = [2, 7];
const [MINUTES_25, MINUTES_50] = [2, 3];

test.each([
  ['to another time', {roomType: FOUR_SEATS, duration: MINUTES_25}, undefined],
  ['not into another room', {roomType: ONE_SEAT, duration: MINUTES_25}, /四人班.*一人班/],
  ['not to a longer class', {roomType: FOUR_SEATS, duration: MINUTES_50}, /25.*50/],
])('a booked class can be moved %s', (_, chosen, reason) => {
  const obstacle = moveObstacle({roomTypeId: FOUR_SEATS, durationId: MINUTES_25}, chosen);
  expect(obstacle).toEqual(reason && expect.stringMatching(reason));
  expect(moveObstacle({}, chosen)).toBeUndefined();
});
