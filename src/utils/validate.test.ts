import {validate, type ValidateKind} from './validate';

test.each<[ValidateKind, string[], string[]]>([
  ['mobile', ['13800138000'], ['23800138000', '1380013800', '138001380000']],
  ['mobileTh', ['0812345678', '812345678'], ['0712345678', '08123456789']],
  ['mobileTw', ['912345678', '0912345678'], ['091234567']],
  ['mobileKr', ['01012345678', '1012345678'], ['21012345678']],
  ['password', ['ab-1_2'], ['ab1_2', 'ab 1_2', 'a'.repeat(31), 'ab1234\n']],
  ['mail', ['mei.lin@mail.info'], ['mei@mail.space', 'mei+1@mail.com', 'mei@mail']],
  ['localNickname', ['ab小满12', '满'], ['ab12', '小满!', '']],
  ['verify', ['0123'], ['123', '01234']],
])('%s', (kind, right, wrong) => {
  expect(right.filter(value => validate(kind, value) !== '')).toEqual([]);
  expect(wrong.filter(value => validate(kind, value) === '')).toEqual([]);
});
