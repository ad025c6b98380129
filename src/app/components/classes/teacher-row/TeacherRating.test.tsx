import {render} from '@testing-library/react';
import {setLanguage} from '@/localization/language';
import {TeacherRating} from './TeacherRating';

beforeAll(() => setLanguage('en'));
afterAll(() => setLanguage('zh'));

test.each([
  ['the worst is a rating too', 0, 'Ratings\u00a00.00'],
  ['two decimals', 4.856, 'Ratings\u00a04.86'],
  ['not rated yet', null, 'Ratings\u00a05'],
])('%s', (_, rating, words) => {
  expect(render(<TeacherRating rating={rating} />).container.textContent).toBe(words);
});
