import {files, lendFile} from './files.web';

// What the phone's recorder does, by the browser's microphone.

type Take = {path: string; rate: number; level: () => number; end: () => Promise<Blob>};

/** The loudest sample of the phone's recordings. */
const LOUDEST = 32_767;
const HEADER_BYTES = 44;
const MP3_BLOCK_SECONDS = 10;

const takes = new Map<number, Take>();
let newestId = 0;

async function listen() {
  const stream = await navigator.mediaDevices.getUserMedia({audio: true});
  const context = new AudioContext();
  const meter = context.createAnalyser();
  // A little less than the tenth of a second after which the app asks again.
  meter.fftSize = 4096;
  context.createMediaStreamSource(stream).connect(meter);
  const samples = new Float32Array(meter.fftSize);

  const recorder = new MediaRecorder(stream);
  const parts: Blob[] = [];
  recorder.ondataavailable = ({data}) => parts.push(data);
  // It also stops by itself, when the microphone is pulled out.
  const stopped = new Promise(resolve => (recorder.onstop = resolve));
  recorder.start();

  return {
    level: () => {
      meter.getFloatTimeDomainData(samples);
      // The loudest sample alone would take the hum of a room for a voice.
      const power = samples.reduce((sum, sample) => sum + sample * sample, 0) / samples.length;
      return Math.round(LOUDEST * Math.sqrt(power));
    },
    end: async () => {
      if (recorder.state !== 'inactive') recorder.stop();
      await stopped;
      stream.getTracks().forEach(track => track.stop());
      await context.close();
      return new Blob(parts);
    },
  };
}

function toWav(sound: Float32Array, rate: number) {
  const wav = new DataView(new ArrayBuffer(HEADER_BYTES + 2 * sound.length));
  const text = (at: number, letters: string) =>
    [...letters].forEach((letter, i) => wav.setUint8(at + i, letter.charCodeAt(0)));
  text(0, 'RIFF');
  wav.setUint32(4, wav.byteLength - 8, true);
  text(8, 'WAVEfmt ');
  wav.setUint32(16, 16, true);
  // Plain samples, one channel, so many a second, bytes a second, bytes and bits of each.
  wav.setUint16(20, 1, true);
  wav.setUint16(22, 1, true);
  wav.setUint32(24, rate, true);
  wav.setUint32(28, 2 * rate, true);
  wav.setUint16(32, 2, true);
  wav.setUint16(34, 16, true);
  text(36, 'data');
  wav.setUint32(40, 2 * sound.length, true);
  sound.forEach((sample, i) => wav.setInt16(HEADER_BYTES + 2 * i, LOUDEST * Math.max(-1, Math.min(1, sample)), true));
  return new Blob([wav], {type: 'audio/wav'});
}

/** Answers the id of the running recording, or 0 when there is no microphone or it may not be used. */
export async function startTake(path: string, rate: number) {
  try {
    const heard = await listen();
    newestId += 1;
    takes.set(newestId, {path, rate, ...heard});
    return newestId;
  } catch {
    return 0;
  }
}

export const levelOfTake = (id: number) => takes.get(id)?.level() ?? 0;

/** Settles when the file is complete. */
export async function endTake(id: number) {
  const take = takes.get(id);
  if (!take) return;
  takes.delete(id);
  const {path, rate} = take;
  const packed = await (await take.end()).arrayBuffer();
  const sound = await new OfflineAudioContext(1, 1, rate).decodeAudioData(packed);
  lendFile(path, toWav(sound.getChannelData(0), rate));
}

export async function wavToMp3(wavPath: string, mp3Path: string, kilobits: number) {
  const {Mp3Encoder} = await import('@breezystack/lamejs');
  const wav = await (await fetch(await files.uri(wavPath))).arrayBuffer();
  const rate = new DataView(wav).getUint32(24, true);
  const samples = new Int16Array(wav, HEADER_BYTES);
  const encoder = new Mp3Encoder(1, rate, kilobits);
  const parts: BlobPart[] = [];
  const block = MP3_BLOCK_SECONDS * rate;
  for (let start = 0; start < samples.length; start += block) {
    parts.push(new Uint8Array(encoder.encodeBuffer(samples.subarray(start, start + block))));
    // The page stays alive meanwhile.
    await new Promise(resolve => setTimeout(resolve));
  }
  parts.push(new Uint8Array(encoder.flush()));
  lendFile(mp3Path, new Blob(parts, {type: 'audio/mp3'}));
}
