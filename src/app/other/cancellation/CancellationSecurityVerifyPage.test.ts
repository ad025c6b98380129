import {toWireCode} from './CancellationSecurityVerifyPage';

test.each([
  ['1023', 1023],
  ['0123', '0123'],
])('the service gets the code %s as the parent read it', (typed, sent) => expect(toWireCode(typed)).toBe(sent));
