import {setAudioModeAsync, type AudioMode} from 'expo-audio';

let mode: Partial<AudioMode> = {};

/** How the phone treats this app's sounds. Its own call replaces the whole mode, this one only what it names. */
export function changeAudioMode(change: Partial<AudioMode>) {
  mode = {...mode, ...change};
  return setAudioModeAsync(mode);
}

/** What a player takes for a path or an address. */
export const audioSource = (path: string) => ({uri: path.startsWith('/') ? `file://${path}` : path});
