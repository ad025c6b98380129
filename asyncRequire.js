// What `import()` is in the bundles. A module that several screens share lies in the file that comes with the first of
// them (see src/app/root/start.web.ts), which Expo takes for loaded.
const importNow = require('expo/internal/async-require-module');

const importLater = (id, paths, name) => {
  const run = () => importNow(id, paths, name);
  const {__loadBundleAsync: load, loadShared} = globalThis;
  if (!loadShared) return run();
  // A module that runs before what it shares is there fails for good.
  if (paths?.[id]) return load(paths[id]).then(run);
  try {
    return run();
  } catch {
    return loadShared().then(run);
  }
};

module.exports = Object.assign(importLater, importNow);
