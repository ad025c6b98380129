const fs = require('node:fs');
const path = require('node:path');

/** Does for Jest what Metro's `require.context` does: finds all files of a folder that match a pattern. */
const contextOf = from => (folder, deep, pattern, mode) => {
  const root = path.resolve(from, folder);
  const keys = fs
    .readdirSync(root, {recursive: deep})
    .map(file => `./${file.replaceAll(path.sep, '/')}`)
    .filter(file => pattern.test(file));
  const load = key => require(path.join(root, key));
  return Object.assign(mode === 'lazy' ? async key => load(key) : load, {keys: () => keys.sort()});
};

/** The Babel plugin that replaces `require.context` with `contextOf`. */
module.exports = () => ({
  visitor: {
    MemberExpression(expression) {
      if (expression.matchesPattern('require.context'))
        expression.replaceWithSourceString(`require(${JSON.stringify(__filename)}).contextOf(__dirname)`);
    },
  },
});
module.exports.contextOf = contextOf;
