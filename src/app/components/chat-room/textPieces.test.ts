import {toTextPieces} from './textPieces';

test.each([
  ['@Emma: 你好', ['你好']],
  ['See https://www.example.com/help, please', ['See ', '<https://www.example.com/help>', ', please']],
  ['看https://m.example.com/a', ['看https://m.example.com/a']],
  ['；https://m.example.com/a?b=1,2，好', ['；', '<https://m.example.com/a?b=1,2>', '，好']],
  ['https://www.example.com.evil.test/ https://www.example.com@evil.test', undefined],
  ['', ['']],
])('the links in %j', (body, expected = [body]) =>
  expect(toTextPieces(body).map(({text, isLink}) => (isLink ? `<${text}>` : text))).toEqual(expected),
);
