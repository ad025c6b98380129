import assert from 'node:assert/strict';
import {SIGN_INS} from '../sandbox/seed.ts';
import {button, enterChina} from './family.ts';
import {journey} from './journey.ts';

/** So many seconds of silence. */
function silence(seconds: number) {
  const rate = 8000;
  const sound = Buffer.alloc(44 + rate * seconds, 128);
  sound.write('RIFF', 0);
  sound.writeUInt32LE(36 + rate * seconds, 4);
  sound.write('WAVEfmt ', 8);
  [16, 0x10001, rate, rate, 0x80001].forEach((value, index) => sound.writeUInt32LE(value, 16 + index * 4));
  sound.write('data', 36);
  sound.writeUInt32LE(rate * seconds, 40);
  return sound;
}

journey(
  'a story list plays on while its play list is open and with the phone in the pocket, and goes on there next time',
  {},
  async ({page, phone}) => {
    await page.route('**/resource/stories/*.mp3*', route =>
      route.fulfill({body: silence(3), contentType: 'audio/wav', headers: {'access-control-allow-origin': '*'}}),
    );
    await enterChina(page, SIGN_INS.lists, 'Nina');
    await phone.open('LessonListPage', {appId: 0, seriesId: 70});
    await button(page, '磨耳朵').click();
    await button(page, '暂停').waitFor();
    await page.screenshot({path: '.cache/listening-1.png'});
    await button(page, '播放列表').click();
    const stories = page.getByRole('button').filter({has: page.locator('img')});
    const current = page.locator('[aria-current=true]');
    const heard = async () => (await current.innerText()).split('\n')[0];
    await current.waitFor();
    await page.screenshot({path: '.cache/listening-2.png'});
    const names = (await stories.allInnerTexts()).map(text => text.split('\n')[0]);
    assert.equal(await heard(), names[0]);
    // The first one ends, and the list follows.
    while ((await heard()) !== names[1]) await page.waitForTimeout(50);

    await phone.background();
    await phone.trackKey('next');
    while ((await heard()) !== names[2]) await page.waitForTimeout(50);
    await phone.trackKey('pause');
    await phone.foreground();
    await phone.back();
    await button(page, '播放').waitFor();

    // Opened again, it goes on with the same story.
    await phone.back();
    await button(page, '磨耳朵').click();
    await button(page, '暂停').waitFor();
    await button(page, '播放列表').click();
    await current.waitFor();
    assert.equal(await heard(), names[2]);
  },
);
