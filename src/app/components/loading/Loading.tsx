import {createStore} from 'zustand/vanilla';
import {navigationRef} from '@/app/root/navigation';
import {mountOverlay, type Overlay} from '../overlay/overlays';
import {LoadingLayer} from './LoadingLayer';

let current: Overlay | undefined;

/** The route whose page waits, by its key. `BasePage` draws the layer over its content. */
export const waitingPage = createStore<{key?: string}>(() => ({}));

/** Blocks the whole app while an action runs. Hide it on success and on failure alike. */
export const Loading = {
  show: () => {
    Loading.hide();
    current = mountOverlay(<LoadingLayer animating type="system" />);
  },
  /** For whatever a parent may walk away from: blocks the content of the open page, and leaves its way back free. */
  showInPage: () => {
    Loading.hide();
    waitingPage.setState({key: navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined});
  },
  hide: () => {
    current?.destroy();
    current = undefined;
    waitingPage.setState({key: undefined});
  },
};
