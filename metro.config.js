const { createHash } = require('node:crypto');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A build carries the settings in its code, but the bundler's cache does not ask for them. While the
// app is developed they come with the page.
if (process.env.NODE_ENV === 'production') {
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  config.cacheVersion = createHash('sha1').update(JSON.stringify(settings)).digest('hex');
}

// A file runs when something of it is first used that was imported by its name. `import X from` and
// `import * as X from` run theirs at once: where a large library comes in like that, the code that needs
// it has a file of its own. One that must listen from the start is imported for that alone, as
// `import './file'`.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

// The crash reporter's packages import and require each other, and would come in twice: as modules and as
// what these were compiled to.
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(
    name.startsWith('@sentry') ? { ...context, isESMImport: false } : context,
    name,
    platform,
  );

module.exports = config;
