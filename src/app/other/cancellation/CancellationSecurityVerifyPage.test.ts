import {toWireCode} from './CancellationSecurityVerifyPage';

test.each([
  ['1023', 1023],
  ['0123', '0123'],
])('the service gets the code %s from the SMS with all its digits', (typed, sent) =>
  expect(toWireCode(typed)).toBe(sent),
);
