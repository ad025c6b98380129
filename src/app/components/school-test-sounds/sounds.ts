import {STATIC_URL} from '@/constants/config';
import {files} from '@/platform/files';
import {AudioPlayer} from '@/utils/audioPlayer';
import {download} from '@/utils/downloads';
import {log} from '@/utils/log';

/** The sounds of the tests in offline classes. */
const LOCAL_SOUNDS = {
  videoTime: 'video_time.mp3',
  wordTime: 'word_time.mp3',
  speakingTime: 'speaking_time.mp3',
  quizTime: 'quiz_time.mp3',
  error: 'option_wrong.mp3',
  success: 'option_right.mp3',
  speak: 'speak.mp3',
  speakWrong: 'speak_wrong.mp3',
  resultWin: 'award_celebrate.mp3',
  star1: 'award_star1.mp3',
  star2: 'award_star2.mp3',
  star3: 'award_star3.mp3',
  goodJob: 'good_job.mp3',
  great: 'great.mp3',
  perfect: 'perfect.mp3',
  tryAgain: 'try_again.mp3',
};

const fileOf = (name: string) => `offline-class/sounds/${name}`;

/**
 * Fetches the sounds that the device lacks, one after another, since the first screen needs the network more. One that
 * fails is tried again at the next start.
 */
export async function downloadSounds() {
  for (const name of Object.values(LOCAL_SOUNDS)) {
    const file = fileOf(name);
    try {
      if (!(await files.exists(file))) await download(`${STATIC_URL}/app/sounds/offline-class/${name}`, file);
    } catch (error) {
      log('downloadSounds error=', error);
    }
  }
}

/** Beside whatever else is heard. One that hasn't been fetched yet is left out. */
async function playSound(sound: keyof typeof LOCAL_SOUNDS) {
  const file = fileOf(LOCAL_SOUNDS[sound]);
  if (await files.exists(file)) new AudioPlayer().play(await files.localPath(file));
}

export const completeWinSound = () => playSound('resultWin');
