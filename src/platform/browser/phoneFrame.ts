import {browserStore} from './browserStore';

/**
 * The browser build often runs inside a page that draws a phone around it. What a hand or the outside world does to a
 * phone arrives from there as an event, and what the app does to its phone goes back the same way.
 */
type PhoneFacts = {channel?: string; locales?: string[]; region?: string};

export function phoneFacts(): PhoneFacts {
  try {
    return JSON.parse(browserStore.get('phone') ?? '{}');
  } catch {
    return {};
  }
}

export function onPhone<T>(name: string, listener: (detail: T) => void) {
  const handle = (event: Event) => {
    // Tells the phone that somebody has heard it.
    event.preventDefault();
    listener((event as CustomEvent<T>).detail);
  };
  window.addEventListener(`phone:${name}`, handle);
  return () => window.removeEventListener(`phone:${name}`, handle);
}

/** True when the phone takes care of it and will answer. */
export const tellPhone = (name: string, detail?: unknown) =>
  !window.dispatchEvent(new CustomEvent(`app:${name}`, {detail, cancelable: true}));
