import type {KeyboardEvent} from 'react';
import {device} from '@/platform/device';

/** A browser answers these keys only for elements of its own. Ours take them themselves; all but links know Enter. */
const KEYS: Record<string, string | undefined> = {link: 'Enter', switch: ' ', checkbox: ' ', radio: ' ', tab: ' '};

/** The key that presses what has this role. */
export const roleKeys = (role: string) =>
  device.isBrowser && KEYS[role]
    ? {
        onKeyDownCapture: (event: KeyboardEvent<HTMLElement>) => {
          if (event.key !== KEYS[role]) return;
          // Space would also scroll the page.
          event.preventDefault();
          if (!event.repeat) event.currentTarget.click();
        },
      }
    : undefined;
