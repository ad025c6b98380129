import {Component, useMemo, useRef, useSyncExternalStore, type ReactElement, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {device} from '@/platform/device';
import {reportCrash} from '@/utils/crashReports';
import {notePress} from './lastPress';
import {LayerContext} from './useCover';

type Entry = {id: number; element: ReactElement; isTopmost: boolean; isCovering: boolean};

/** What is mounted above the screens. `destroy` removes it at once. */
export type Overlay = {update: (element: ReactElement) => void; destroy: () => void; isMounted: () => boolean};

let entries: Entry[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

function change(next: Entry[]) {
  entries = next;
  listeners.forEach(listener => listener());
}

const changeOne = (id: number, changed: Partial<Entry>) =>
  change(entries.map(entry => (entry.id === id ? {...entry, ...changed} : entry)));
const remove = (id: number) => change(entries.filter(entry => entry.id !== id));

/**
 * Shows an element above every screen, from anywhere, also before the app is drawn. Later ones lie above earlier ones;
 * `isTopmost` keeps one above all that follow. What asks or offers something stands in an `OverlayFrame`.
 */
export function mountOverlay(element: ReactElement, isTopmost = false): Overlay {
  lastId += 1;
  const id = lastId;
  const rank = (entry: Entry) => Number(entry.isTopmost);
  change([...entries, {id, element, isTopmost, isCovering: false}].sort((a, b) => rank(a) - rank(b)));
  return {
    update: next => changeOne(id, {element: next}),
    destroy: () => remove(id),
    isMounted: () => entries.some(entry => entry.id === id),
  };
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Whether a dialog, a sheet or anything of the kind lies over the screens. */
export const useIsScreenCovered = () =>
  useSyncExternalStore(subscribe, () => entries.some(({isCovering}) => isCovering));

/** A fault in an overlay takes away that overlay, not the app. */
class OverlayBoundary extends Component<{id: number; children: ReactNode}, {hasFailed: boolean}> {
  state = {hasFailed: false};

  static getDerivedStateFromError = () => ({hasFailed: true});

  componentDidCatch(error: unknown) {
    reportCrash(error);
    remove(this.props.id);
  }

  render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}

/** What a phone's screen reader passes over. A browser is told by `useCover`. */
const hidden = (isHidden: boolean) => (device.isBrowser ? undefined : {'aria-hidden': isHidden});

function OverlayLayer({id, element, isCovered}: {id: number; element: ReactElement; isCovered: boolean}) {
  const view = useRef<View>(null);
  const layer = useMemo(() => ({view, setCovering: (isCovering: boolean) => changeOne(id, {isCovering})}), [id]);
  return (
    // A view of its own for each, so that no order inside one reaches into the next.
    <View ref={view} style={StyleSheet.absoluteFill} pointerEvents="box-none" {...hidden(isCovered)}>
      <OverlayBoundary id={id}>
        <LayerContext value={layer}>{element}</LayerContext>
      </OverlayBoundary>
    </View>
  );
}

/** Draws the screens, and the overlays above them. */
export function OverlayHost({children}: {children?: ReactNode}) {
  const shown = useSyncExternalStore(subscribe, () => entries);
  const covering = shown.findLastIndex(({isCovering}) => isCovering);
  return (
    <View style={styles.host} onStartShouldSetResponderCapture={notePress}>
      <View style={styles.host} {...hidden(covering >= 0)}>
        {children}
      </View>
      {shown.map(({id, element}, place) => (
        <OverlayLayer key={id} id={id} element={element} isCovered={place < covering} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({host: {flex: 1}});
