module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    // The bundler loads what `import()` names, and Jest can only require it.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
