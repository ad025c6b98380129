import {createHash} from 'node:crypto';
import {checkFile, FailedDownload} from './failedDownload';

test.each([
  [404, true],
  [410, true],
  [503, false],
])('after an answer with %i, a file is given up for good: %s', (status, isMissing) =>
  expect(new FailedDownload(status).isMissing).toBe(isMissing),
);

const sha256 = (text: string) => createHash('sha256').update(text).digest('hex');

test.each([
  ['the sign-in page of a network', ' <!DOCTYPE HTML><title>Wi-Fi</title>', {}, false],
  ['a drawing', '<?xml version="1.0"?><svg/>', {}, true],
  ['half a file', 'ID3', {bytes: 4}, false],
  ['another file', 'ID3', {sha256: sha256('ID4')}, false],
  ['the right file', 'ID3', {bytes: 3, sha256: sha256('ID3').toUpperCase()}, true],
])('a download is kept only if it is the expected file and no web page: %s', async (_, text, expected, isKept) => {
  const content = new Uint8Array(Buffer.from(text));
  const hash = async (data: Uint8Array) => new Uint8Array(createHash('sha256').update(data).digest()).buffer;
  const check = checkFile(expected, content.length, async () => content, hash);
  expect(
    await check.then(
      () => true,
      () => false,
    ),
  ).toBe(isKept);
});
