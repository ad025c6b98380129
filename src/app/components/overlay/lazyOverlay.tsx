import {useEffect, useEffectEvent, useState, type ComponentType} from 'react';
import {chain} from '@/localization/catalogue';
import {log} from '@/utils/log';
import {Toast} from '../toast/Toast';

/** An overlay whose code is fetched when it is first opened. When that fails, the parent is told and it closes. */
export function lazyOverlay<Props extends {onHide: () => void}>(load: () => Promise<ComponentType<Props>>) {
  return function LazyOverlay(props: Props) {
    const [Overlay, setOverlay] = useState<ComponentType<Props>>();
    const fail = useEffectEvent((error: unknown) => {
      log('load overlay', error);
      Toast.showIcon(chain.common.netError, 'netError');
      props.onHide();
    });
    useEffect(() => {
      load().then(
        loaded => setOverlay(() => loaded),
        error => fail(error),
      );
    }, []);
    return Overlay ? <Overlay {...props} /> : null;
  };
}
