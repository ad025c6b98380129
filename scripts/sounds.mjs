// Makes the app's own short sounds anew: `node scripts/sounds.mjs`
// (needs Debian's lame, ffmpeg, festival, festvox-us-slt-hts and espeak-ng).
import {execFileSync} from 'node:child_process';
import {mkdirSync, mkdtempSync, rmSync} from 'node:fs';
import {tmpdir} from 'node:os';

const RATE = 44100;
const shipped = new URL('../public/sounds/', import.meta.url).pathname;
/** The app fetches these from the service. */
const served = new URL('../sandbox/static/app/sounds/offline-class/', import.meta.url).pathname;

/** Notes of equal length, in semitones above C. Each fades like that of a xylophone, slower with more `softness`. */
const melody = (steps, softness = 0.22, overtone = 0.3, seconds = 0.13) => ({
  softness,
  overtone,
  notes: steps.map((step, index) => [523.3 * 2 ** (step / 12), index * seconds]),
});
const sounds = {
  success: {softness: 0.22, overtone: 0.3, notes: [[659.3, 0], [987.8, 0.11], [1318.5, 0.22]]}, // prettier-ignore
  error: {softness: 0.14, overtone: 0.12, notes: [[392, 0], [311.1, 0.16]]}, // prettier-ignore
  click: melody([16], 0.025, 0.5),
  coin: melody([19, 24], 0.16, 0.5, 0.08),
  recognition_complete: melody([7, 12], 0.16, 0.2, 0.09),
  result_win: melody([0, 4, 7, 12, 7, 12, 16, 19], 0.3),
  result_fail: melody([7, 4, 5, 2, 4], 0.24, 0.12, 0.17),
  ...Object.fromEntries([1, 2, 3, 4, 5].map(stars => [`star_${stars}`, melody([4, 7, 12, 16, 19].slice(0, stars))])),
};
/** Spoken before the questions about a picture, a recording or a text. A recording begins two seconds later. */
const instructions = {
  picture_test: '看一看图片，再回答问题。',
  audio_test: '听录音。',
  text_test: '读一读短文，再回答问题。',
  picture_test_en: 'Look at the picture. Then answer the questions.',
  audio_test_en: 'Listen to the story.',
  text_test_en: 'Read the text. Then answer the questions.',
};
const forTests = {
  video_time: melody([0, 7, 4, 12]),
  word_time: melody([4, 7, 4, 12]),
  speaking_time: melody([7, 4, 7, 12]),
  quiz_time: melody([12, 7, 4, 7, 12]),
  option_wrong: melody([-5, -9], 0.14, 0.12, 0.16),
  option_right: melody([4, 11, 16]),
  speak: melody([12]),
  speak_wrong: melody([-5], 0.14, 0.12),
  award_celebrate: melody([0, 4, 7, 12, 7, 12, 16]),
  award_star1: melody([12]),
  award_star2: melody([12, 16]),
  award_star3: melody([12, 16, 19]),
  good_job: melody([0, 4, 7]),
  great: melody([4, 7, 12]),
  perfect: melody([7, 12, 16, 19]),
  try_again: melody([4, 2, 0], 0.2, 0.12, 0.16),
};

function ring(time, frequency, {softness, overtone}) {
  if (time < 0) return 0;
  const tone = part => Math.sin(2 * Math.PI * frequency * part * time) * Math.exp((-time * Math.sqrt(part)) / softness);
  return Math.min(1, time / 0.004) * (tone(1) + overtone * tone(4));
}

function samples(sound) {
  const end = sound.notes.at(-1)[1] + 4 * sound.softness;
  const wave = Array.from({length: Math.round(end * RATE)}, (_, i) => {
    const time = i / RATE;
    const fade = Math.min(1, (end - time) / 0.05);
    return fade * sound.notes.reduce((sum, [frequency, start]) => sum + ring(time - start, frequency, sound), 0);
  });
  const loudest = Math.max(...wave.map(Math.abs));
  return Int16Array.from(wave, value => (value / loudest) * 0.6 * 32767);
}

function write(folder, name, sound) {
  mkdirSync(folder, {recursive: true});
  const raw = Buffer.from(samples(sound).buffer);
  const format = ['-r', '-s', String(RATE / 1000), '-m', 'm', '--bitwidth', '16', '--signed', '--little-endian'];
  execFileSync('lame', ['--quiet', ...format, '-b', '64', '-', `${folder}${name}.mp3`], {input: raw});
}

/** A little slower than grown-ups talk. */
function speak(name, text) {
  const folder = mkdtempSync(`${tmpdir()}/speak-`);
  const wave = `${folder}/voice.wav`;
  if (name.endsWith('_en')) {
    const lines = [
      '(voice_cmu_us_slt_arctic_hts)',
      "(Parameter.set 'Duration_Stretch 1.15)",
      `(utt.save.wave (SynthText "${text}") "${wave}" 'riff)`,
    ];
    execFileSync('festival', ['--pipe'], {input: lines.join('\n')});
  } else execFileSync('espeak-ng', ['-v', 'cmn+f4', '-s', '175', '-p', '62', '-w', wave, text]);
  const pause = 'silenceremove=start_periods=1:start_threshold=-45dB:start_silence=0.05';
  const filter = [pause, 'areverse', pause, 'areverse', 'speechnorm=e=8:p=0.8'].join();
  const format = ['-ar', '24000', '-ac', '1', '-b:a', '40k'];
  execFileSync('ffmpeg', ['-v', 'error', '-y', '-i', wave, '-af', filter, ...format, `${shipped}${name}.mp3`]);
  rmSync(folder, {recursive: true});
}

for (const [name, text] of Object.entries(instructions)) speak(name, text);
for (const [name, sound] of Object.entries(sounds)) write(shipped, name, sound);
for (const [name, sound] of Object.entries(forTests)) write(served, name, sound);
