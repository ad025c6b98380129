// What `import()` is in the bundles. A module that several screens share lies in the file that comes with the first of
// them (see src/app/root/start.web.ts), which Expo takes for loaded.
const importNow = require('expo/internal/async-require-module');

const importLater = (...module) => {
  try {
    return importNow(...module);
  } catch (error) {
    if (!globalThis.loadShared) throw error;
    return globalThis.loadShared().then(() => importNow(...module));
  }
};

module.exports = Object.assign(importLater, importNow);
