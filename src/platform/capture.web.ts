import type {CaptureView} from './capture.types';

/** As on a phone: a QR code of a screen's own pixels could not be read. */
const PIXELS_PER_UNIT = 3;

export const captureView: CaptureView = async view => {
  const {default: html2canvas} = await import('html2canvas');
  const canvas = await html2canvas(view.current as unknown as HTMLElement, {
    scale: PIXELS_PER_UNIT,
    useCORS: true,
    // A phone draws a view as if it stood alone, also when it is shown smaller or between two pixels.
    onclone: (_, copy) => {
      const [width, height] = [copy.offsetWidth, copy.offsetHeight].map(side => `${side}px`);
      for (let node = copy.parentElement; node; node = node.parentElement) node.style.transform = 'none';
      // It would stretch pictures to their boxes.
      for (const image of copy.querySelectorAll('img')) {
        const fit = {contain: 'contain', cover: 'cover'}[image.style.objectFit] ?? '100% 100%';
        Object.assign(image.parentElement!.style, {background: `url("${image.src}") center / ${fit} no-repeat`});
        image.remove();
      }
      Object.assign(copy.style, {position: 'fixed', left: 0, top: 0, width, height});
    },
  });
  return canvas.toDataURL('image/png');
};
