import {useEffect, useRef} from 'react';
import {useAudible} from '@/app/components/kit/hooks/useAudible';
import {audioTestSound, pictureTestSound, textTestSound} from '@/app/components/sounds/test-sounds/sounds';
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
  const player = useRef<AudioPlayer>(undefined);
  const isAudible = useAudible(() => player.current?.destroy());
  useEffect(() => {
    if (kind === StoryPromptKind.None) return undefined;
    const say = () =>
      PROMPTS[kind].play(own => {
        player.current = own;
        if (!isAudible()) own.destroy();
      });
    const timer = setTimeout(() => isAudible() && say(), PROMPT_DELAY_MS);
    return () => clearTimeout(timer);
  }, [kind, isAudible]);
}
