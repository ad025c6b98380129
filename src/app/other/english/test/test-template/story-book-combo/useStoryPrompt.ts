import {useEffect} from 'react';
import {audioTestSound, pictureTestSound, textTestSound} from '@/app/components/test-sounds/sounds';
import {TEST_AUTO_PLAY_DELAY} from '@/constants/tests';
import type {AudioPlayer} from '@/utils/audioPlayer';
import {StoryPromptKind} from './storyRules';

/** The page slides in first. */
const PROMPT_DELAY_MS = TEST_AUTO_PLAY_DELAY + 150;

const PROMPTS = {
  [StoryPromptKind.Picture]: {play: pictureTestSound, ms: 0},
  [StoryPromptKind.Audio]: {play: audioTestSound, ms: 2000},
  [StoryPromptKind.Text]: {play: textTestSound, ms: 0},
};

/** How long the first sound of the story waits for the instruction. */
export const firstSoundDelay = (kind: StoryPromptKind) =>
  kind === StoryPromptKind.None ? 0 : PROMPTS[kind].ms + TEST_AUTO_PLAY_DELAY;

/** Says once what comes: a picture, a sound or a text. */
export function useStoryPrompt(kind: StoryPromptKind) {
  useEffect(() => {
    if (kind === StoryPromptKind.None) return undefined;
    let isGone = false;
    let player: AudioPlayer | undefined;
    const timer = setTimeout(
      () =>
        PROMPTS[kind].play(own => {
          player = own;
          if (isGone) own.destroy();
        }),
      PROMPT_DELAY_MS,
    );
    return () => {
      isGone = true;
      clearTimeout(timer);
      player?.destroy();
    };
  }, [kind]);
}
