import type {Network} from './network.types';

type Connection = EventTarget & {type?: string};
const connection = (navigator as {connection?: Connection}).connection;

// Few browsers tell what they are connected by; those that don't are mostly at home.
const read = () => ({isConnected: navigator.onLine, isWifi: connection?.type !== 'cellular'});

export const network: Network = {
  state: async () => read(),
  onChange: listener => {
    const tell = () => listener(read());
    const sources = [
      [window, 'online'],
      [window, 'offline'],
      [connection, 'change'],
    ] as const;
    sources.forEach(([source, name]) => source?.addEventListener(name, tell));
    return () => sources.forEach(([source, name]) => source?.removeEventListener(name, tell));
  },
};
