import {createStore} from 'zustand/vanilla';

/** How many sign-ins have still to tell which child learns now. Offers wait for that. */
export const childQuestion = createStore(() => ({open: 0}));
