import {makeBirthdayData} from './birthdays';

test.each([
  ['a leap day that has not come yet', new Date(2024, 1, 28), 2, 28],
  ['a leap day', new Date(2024, 1, 29), 2, 29],
  ['the last day of a year', new Date(2024, 11, 31), 12, 31],
])('%s', (_, today, months, lastDay) => {
  const years = makeBirthdayData(today);
  const thisYear = years.at(-1);
  expect([years[0].value, years.length, thisYear?.value]).toEqual([2010, 15, 2024]);
  expect(thisYear?.children?.length).toBe(months);
  expect(thisYear?.children?.at(-1)?.children?.length).toBe(lastDay);
  expect(years[2].children?.[1].children?.length).toBe(29);
});
