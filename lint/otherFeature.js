const path = require('node:path');

/**
 * A feature is the innermost folder of `src/app` with a route table, so `course/art` is one and the rest of `course`
 * another. It does not use the code of another feature.
 */
module.exports = {
  meta: {
    type: 'problem',
    schema: [
      {type: 'object', properties: {root: {type: 'string'}, features: {type: 'array', items: {type: 'string'}}}},
    ],
    messages: {other: '{{own}} does not use the code of {{other}}: move what both need to src/app/components.'},
  },
  create(context) {
    const {root, features} = context.options[0];
    const innermostFirst = features.toSorted((one, other) => other.length - one.length);
    const featureOf = file => {
      const place = path.relative(root, file).replaceAll(path.sep, '/');
      return innermostFirst.find(feature => place.startsWith(`${feature}/`));
    };
    const own = featureOf(context.filename);
    if (!own) return {};
    const check = ({source}) => {
      if (typeof source?.value !== 'string' || !/^(@\/|\.)/.test(source.value)) return;
      const file = source.value.startsWith('@/')
        ? path.join(root, 'src', source.value.slice(2))
        : path.resolve(path.dirname(context.filename), source.value);
      const other = featureOf(file);
      if (other && other !== own) context.report({node: source, messageId: 'other', data: {own, other}});
    };
    return {
      ImportDeclaration: check,
      ImportExpression: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
    };
  },
};
