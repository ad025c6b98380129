import type {AnimationData} from '@/platform/animationPlayer.types';
import {files} from '@/platform/files';

/** The animation in a file. A damaged one fails, as does one without a size, of which nothing would be seen. */
export async function readAnimation(path: string) {
  const animation = JSON.parse(await files.readText(path)) as AnimationData | null;
  if (!animation?.w || !animation.h) throw new Error('no animation');
  return animation;
}
