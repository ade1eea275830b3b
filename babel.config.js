/** Jest runs CommonJS, which has no `import()`. */
const importByRequire = ({ template }) => {
  const build = template.expression('Promise.resolve().then(() => require(SOURCE))');
  return {
    visitor: {
      Import: ({ parentPath }) => parentPath.replaceWith(build({ SOURCE: parentPath.node.arguments[0] })),
    },
  };
};

module.exports = function (api) {
  api.cache(true);
  return { presets: ['babel-preset-expo'], env: { test: { plugins: [importByRequire] } } };
};
