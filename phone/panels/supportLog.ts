import {segments} from '../dom.ts';
import type {Panel} from './index.ts';

/** The app looks here when a parent sends its log. */
const place = 'phone:log';

export const supportLog: Panel = {
  title: 'Log for the service',
  draw: () => {
    const outcomes = {sent: 'Arrives', fails: 'Gets lost', missing: 'Old phone'};
    const chosen = (localStorage.getItem(place) ?? 'sent') as keyof typeof outcomes;
    return [segments('Log for the service', outcomes, chosen, value => localStorage.setItem(place, value))];
  },
};
