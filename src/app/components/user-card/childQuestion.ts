import {createStore} from 'zustand/vanilla';

/** Open from a sign-in until it is clear which child learns now. Offers wait for that. */
export const childQuestion = createStore(() => ({isOpen: false}));
