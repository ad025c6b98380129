import {Blob} from 'node:buffer';
import {levelOfRecording, startMicRecording, stopMicRecording, wavToMp3} from './microphone';

/** What the microphone delivers to the app. */
let hear: (data: Float32Array) => void;
const track = {stop: jest.fn()};
let file: Blob;

/** Makes one byte of each sample, and one for the end. */
class MockEncoder {
  encodeBuffer = (samples: Int16Array) => new Uint8Array(samples.length);
  flush = () => new Uint8Array(1);
}
jest.mock('@breezystack/lamejs', () => ({Mp3Encoder: MockEncoder}));

class FakeContext {
  audioWorklet = {addModule: async () => undefined};
  createMediaStreamSource = () => ({connect: () => undefined});
  close = async () => undefined;
}
class FakeWorklet {
  port = {
    set onmessage(listener: (event: {data: Float32Array}) => void) {
      hear = data => listener({data});
    },
  };
}
Object.assign(globalThis, {AudioContext: FakeContext, AudioWorkletNode: FakeWorklet, Blob});
Object.assign(navigator, {mediaDevices: {getUserMedia: async () => ({getTracks: () => [track]})}});
Object.assign(URL, {
  createObjectURL: (made: Blob) => {
    file = made;
    return 'blob:';
  },
  revokeObjectURL: () => undefined,
});

test('a child hears its voice in a browser at its own speed, also a loud one without noise, and the microphone is free then', async () => {
  const RATE = 16_000;
  const id = await startMicRecording('/voice.wav', RATE);
  const second = Float32Array.from({length: RATE}, (_, index) => (index % 2 ? 0.9 : -0.9));
  hear(second);
  hear(second);
  expect(levelOfRecording(id) / 32_768).toBeCloseTo(0.9);
  await stopMicRecording(id);
  expect(track.stop).toHaveBeenCalled();

  const wav = Buffer.from(await file.arrayBuffer());
  // Players refuse a file, or play nothing, if its header says something else.
  expect(wav.toString('latin1', 0, 16)).toMatch(/^RIFF....WAVEfmt $/s);
  const sound = wav.subarray(wav.indexOf('data') + 8);
  expect([wav.readUInt32LE(4), wav.readUInt32LE(wav.indexOf('data') + 4)]).toEqual([wav.length - 8, sound.length]);
  const [channels, rate, bits] = [wav.readUInt16LE(22), wav.readUInt32LE(24), wav.readUInt16LE(34)];
  expect(sound.length / (channels * rate * (bits / 8))).toBe(2);
  expect([0, 2].map(at => sound.readInt16LE(at) / 32_768)).toEqual([expect.closeTo(-0.9), expect.closeTo(0.9)]);
});

test('what a child has said in a browser is handed in to the last second', async () => {
  const id = await startMicRecording('/voice.wav', 8000);
  for (let second = 0; second < 25; second++) hear(new Float32Array(8000));
  await stopMicRecording(id);
  const recorded = file;
  globalThis.fetch = async () => recorded as unknown as Response;
  await wavToMp3('/voice.wav', '/voice.mp3', 64);
  expect(file.size).toBe(25 * 8000 + 1);
});
