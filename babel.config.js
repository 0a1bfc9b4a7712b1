/** Jest can't run `import()`, so Babel turns it into `require` in tests. */
const importAsRequire = () => ({
  pre: (file) => void file.set('@babel/plugin-proposal-dynamic-import', true),
});

module.exports = (api) => {
  api.cache(true);
  return { presets: ['babel-preset-expo'], env: { test: { plugins: [importAsRequire] } } };
};
