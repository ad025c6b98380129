import {useEffect, useState} from 'react';
import {log} from '@/utils/log';
import {getImageSize} from '@/utils/screen';

/** The size of a picture: `undefined` while it is unknown, `null` where there is none or it can't be read. */
export function usePictureSize(uri?: string) {
  const [known, setKnown] = useState<{uri: string; size: {width: number; height: number} | null}>();
  useEffect(() => {
    if (!uri) return;
    getImageSize(uri).then(
      size => setKnown({uri, size}),
      error => {
        log('picture without a size', error);
        setKnown({uri, size: null});
      },
    );
  }, [uri]);
  if (!uri) return null;
  return known?.uri === uri ? known.size && {uri, ...known.size} : undefined;
}
