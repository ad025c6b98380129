/**
 * What lists in a browser ask when they want to draw more rows: there the library waits until nothing is dragged or
 * animated. It miscounts an animation that ends while rows are drawn, and every list then stays empty for good.
 */
export default {
  createInteractionHandle: () => 1,
  clearInteractionHandle: () => {},
  runAfterInteractions: (task: () => void) => {
    const timer = setTimeout(task);
    return {cancel: () => clearTimeout(timer)};
  },
};
