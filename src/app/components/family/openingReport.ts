import {createStore} from 'zustand/vanilla';

/**
 * The page whose placement ends in a report. A list of lessons that stands there waits behind the form until the report
 * has come, though the child has its level by then.
 */
export const openingReport = createStore<{routeKey?: string}>(() => ({}));
