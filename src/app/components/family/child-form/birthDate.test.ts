import {formatBirthDate, toBirthDate} from './birthDate';

test.each([
  ['is shown as the service sends it', '2019-05-31', '2019-05-31'],
  ['that nobody has entered is empty', '0000-00-00', ''],
])('a child’s birthday %s', (_, sent, shown) => expect(formatBirthDate(toBirthDate(sent))).toBe(shown));
