/** Jest can't load a module with `import()`: there Babel makes it a `require`. */
const importAsRequire = () => ({
  pre: (file) => void file.set('@babel/plugin-proposal-dynamic-import', true),
});

module.exports = (api) => {
  api.cache(true);
  return { presets: ['babel-preset-expo'], env: { test: { plugins: [importAsRequire] } } };
};
