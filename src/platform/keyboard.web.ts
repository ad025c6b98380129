import type {OnKeyboard} from './keyboard.types';

/** Browser bars come and go too, but they take less of the window than any keyboard. */
const LEAST_HEIGHT = 120;

export const onKeyboard: OnKeyboard = listener => {
  const viewport = window.visualViewport;
  let isShown = false;
  const check = () => {
    const height = viewport ? window.innerHeight - viewport.height * viewport.scale : 0;
    const wasShown = isShown;
    isShown = height >= LEAST_HEIGHT;
    if (isShown !== wasShown) listener(isShown, isShown ? height : undefined);
  };
  viewport?.addEventListener('resize', check);
  return () => viewport?.removeEventListener('resize', check);
};
