import type {OnWheelZoom} from './wheelZoom.types';

export const onWheelZoom: OnWheelZoom = listener => {
  const turn = (event: WheelEvent) => {
    if (!event.ctrlKey) return;
    // Or the browser would zoom the whole page.
    event.preventDefault();
    listener(Math.exp(-event.deltaY / 100));
  };
  window.addEventListener('wheel', turn, {passive: false});
  return () => window.removeEventListener('wheel', turn);
};
