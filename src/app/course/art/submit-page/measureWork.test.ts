import type {Answer} from '@/app/components/answers/answer-files/answerFile';
import * as voices from '@/app/components/kit/voice-pill/useVoicePlayback';
import {soundPlayer} from '@/utils/audioPlayer';
import * as pictures from '@/utils/screen';
import {paintingStyleOf, speechMs} from './measureWork';

test.each<[string, Answer, number]>([
  ['nothing', '', 0],
  ['what it has just said', {uri: 'a', voice: {seconds: 5.25}} as Answer, 5250],
  ['what was stored before', '/voices/a.mp3', 12_000],
])('how long the teacher is told that a child speaks: %s', async (_, speech, ms) => {
  jest.spyOn(voices, 'fetchVoice').mockResolvedValue('a.mp3');
  jest.spyOn(soundPlayer, 'getFileDuration').mockResolvedValue(12);
  expect(await speechMs(speech)).toBe(ms);
});

/** The service's numbers for the shape of a picture. */
const [LANDSCAPE, PORTRAIT] = [0, 1];

test('a picture keeps its shape', async () => {
  const size = jest.spyOn(pictures, 'getImageSize').mockResolvedValueOnce({width: 4, height: 3});
  expect(await paintingStyleOf('/a.jpg')).toBe(LANDSCAPE);
  size.mockResolvedValueOnce({width: 3, height: 4});
  expect(await paintingStyleOf('/a.jpg')).toBe(PORTRAIT);
});
