import {onPhone} from '../browser/phoneFrame';
import type {NativeModule} from '../native.types';

declare module '../native.types' {
  interface NativeModules {
    /** Hears the sounds of English in speech. */
    TorchController: {
      initWithFileAtPath: (modelPath: string) => Promise<unknown>;
      /**
       * The numbers of the sounds in a piece of speech, which comes as Base64. Android writes them as JSON. The name is
       * spelt as phones know it.
       */
      reconizer: (speech: string) => Promise<string | HeardSounds>;
      /** Told at the start of a recording what the page's words sound like. Phones hear for themselves and lack it. */
      expectWords: (words: readonly (readonly number[])[]) => void;
    };
  }
}

export type HeardSounds = readonly number[] | Readonly<Record<string, number>>;

/** Quieter than this nobody speaks. */
const VOICE_LEVEL = 300;
const SILENCE = 0;
/** Sounds that no word has in this order: what a child mumbles. */
const MUMBLE = [39, 32, 39];

let words: readonly (readonly number[])[] = [];
let next = 0;
let isMumbling = false;

onPhone<'skip' | 'mumble'>('reading', what => {
  if (what === 'skip') next += 1;
  else isMumbling = true;
});

/** Nobody hears words here: whoever speaks is taken to read the next one. */
function hear() {
  if (isMumbling) {
    isMumbling = false;
    return MUMBLE;
  }
  next += 1;
  return words[next - 1] ?? [];
}

export const TorchController: NativeModule<'TorchController'> = {
  initWithFileAtPath: async () => true,
  expectWords: (expected: readonly (readonly number[])[]) => {
    words = expected;
    next = 0;
    isMumbling = false;
  },
  reconizer: async (speech: string) => {
    const {loudnessOf} = await import('../browser/microphone');
    const bytes = Uint8Array.from(atob(speech), letter => letter.charCodeAt(0));
    const isVoice = loudnessOf(new Int16Array(bytes.buffer)) >= VOICE_LEVEL;
    return JSON.stringify([SILENCE, ...(isVoice ? hear() : []), SILENCE]);
  },
};
