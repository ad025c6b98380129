import {Blob} from 'node:buffer';
import {levelOfRecording, startMicRecording, stopMicRecording} from './microphone';

/** What the microphone delivers to the app. */
let hear: (data: Float32Array) => void;
const track = {stop: jest.fn()};
let file: Blob;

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
  const sound = wav.subarray(wav.indexOf('data') + 8);
  const [channels, rate, bits] = [wav.readUInt16LE(22), wav.readUInt32LE(24), wav.readUInt16LE(34)];
  expect(sound.length / (channels * rate * (bits / 8))).toBe(2);
  expect([0, 2].map(at => sound.readInt16LE(at) / 32_768)).toEqual([expect.closeTo(-0.9), expect.closeTo(0.9)]);
});
