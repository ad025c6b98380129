import {Fragment, useSyncExternalStore, type ReactElement} from 'react';
import {StyleSheet, View} from 'react-native';

type Entry = {id: number; element: ReactElement; isTopmost: boolean};

/** What is mounted above the screens. `destroy` removes it at once. */
export type Overlay = {update: (element: ReactElement) => void; destroy: () => void};

let entries: Entry[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

function change(next: Entry[]) {
  entries = next;
  listeners.forEach(listener => listener());
}

/**
 * Shows an element above every screen, from anywhere, also before the app is drawn. Later ones lie above earlier ones;
 * `isTopmost` keeps one above all that follow.
 */
export function mountOverlay(element: ReactElement, isTopmost = false): Overlay {
  lastId += 1;
  const id = lastId;
  const rank = (entry: Entry) => Number(entry.isTopmost);
  change([...entries, {id, element, isTopmost}].sort((a, b) => rank(a) - rank(b)));
  return {
    update: next => change(entries.map(entry => (entry.id === id ? {...entry, element: next} : entry))),
    destroy: () => change(entries.filter(entry => entry.id !== id)),
  };
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Draws the overlays. It stands after the navigator, in the same parent. */
export const OverlayHost = () => (
  <Fragment>
    {useSyncExternalStore(subscribe, () => entries).map(({id, element}) => (
      // A view of its own for each, so that no order inside one reaches into the next.
      <View key={id} style={StyleSheet.absoluteFill} pointerEvents="box-none">
        {element}
      </View>
    ))}
  </Fragment>
);
