/**
 * Starts the app anew if its host has a newer one by now, which took the files away that this one would still fetch. Ends
 * with false while there is none, or while the host can't be asked.
 */
export type ReloadNewerApp = () => Promise<boolean>;
