import {createStore} from 'zustand/vanilla';

/**
 * The page that is about to open a placement's report in its own place. The child already has a level then, so the page
 * would show its lessons for a moment if it didn't know that the report is coming.
 */
export const openingReport = createStore<{routeKey?: string}>(() => ({}));
