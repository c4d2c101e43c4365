const { createHash } = require('node:crypto');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Builds contain the settings in their code, but the bundler's cache ignores changes of them.
// During development, the settings come with the page.
if (process.env.NODE_ENV === 'production') {
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  config.cacheVersion = createHash('sha1').update(JSON.stringify(settings)).digest('hex');
}

// Files run when one of their named imports is first used. But `import X from` and `import * as X
// from` run the file immediately. So code that needs a large library with such an import has its
// own file. To run a file at the start, use `import './file'`.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

// The crash reporter's packages mix `import` and `require`. Without this, the bundle would contain
// them twice, as ES modules and as CommonJS.
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(
    name.startsWith('@sentry') ? { ...context, isESMImport: false } : context,
    name,
    platform,
  );

module.exports = config;
