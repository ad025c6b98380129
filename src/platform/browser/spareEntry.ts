/** How long the browser's history was when the app began, with its spare entry. */
let firstLength = 0;

/**
 * Puts a spare entry on top of the browser's history, which catches the browser's own back button. It is put back after
 * a press that the app has used, and when a web page has left entries of its own: nobody would hear the button there.
 */
export const keepSpareEntry = () => history.pushState('app', '');

/** For the start of the app. After a reload the entry is there already. */
export function beginHistory() {
  if (history.state !== 'app') keepSpareEntry();
  firstLength = history.length;
}

/** Goes to what was shown before the app, past all that its web pages have left. The spare entry has just gone. */
export const leaveApp = () => history.go(firstLength - history.length - 1);
