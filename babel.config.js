module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  return {
    // In browsers all code runs on one thread: what moves animations to another stays out.
    presets: [['babel-preset-expo', isWeb ? { worklets: false, reanimated: false } : {}]],
    plugins: isWeb ? [['react-native-worklets/plugin', { omitNativeOnlyData: true }]] : [],
    // The bundler loads what `import()` names, and Jest can only require it.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
