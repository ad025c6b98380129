import {useEffect, useState} from 'react';
import {log} from '@/utils/log';
import {getImageSize} from '@/utils/screen';

/** The size of a picture, which is unknown at first, and stays so when it can't be read. */
export function usePictureSize(uri?: string) {
  const [known, setKnown] = useState<{uri: string; width: number; height: number}>();
  useEffect(() => {
    if (!uri) return;
    getImageSize(uri).then(
      size => setKnown({uri, ...size}),
      error => log('picture without a size', error),
    );
  }, [uri]);
  return known?.uri === uri ? known : undefined;
}
