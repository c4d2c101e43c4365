const { createHash } = require('node:crypto');

/**
 * Keeps a browser's start short. What several later scripts share is loaded along with the first of
 * them, where the bundler would have it loaded before the app may start. And the app starts right after
 * its script has run to the end: whatever touches the page before makes browsers read it a second time.
 */
function startSmall(config) {
  const serialize = config.serializer.customSerializer;
  config.serializer.customSerializer = async (...graph) => {
    const output = await serialize(...graph);
    // For the development server this is one text, for an export the scripts one by one.
    if (typeof output === 'object' && output.artifacts) postponeShared(output.artifacts);
    return output;
  };
  return config;
}

function postponeShared(files) {
  const scripts = files.filter(({ type }) => type === 'js');
  const runtime = scripts.find(({ filename }) => filename.includes('/__expo-metro-runtime-'));
  const shared = scripts.find(({ filename }) => filename.includes('/__common-'));
  if (!runtime || !shared) return;

  shared.metadata.isAsync = true;
  runtime.source += `
{ let load;
  Object.defineProperty(globalThis, '__loadBundleAsync', {
    set(own) { load = own; },
    get() { return load && ((path) => Promise.all([load('/${shared.filename}'), load(path)])); },
  });
  const run = __r;
  __r = (id) => queueMicrotask(() => run(id)); }`;

  // Its name tells caches that it is another one now.
  const { filename } = runtime;
  const hash = createHash('md5').update(runtime.source).digest('hex');
  runtime.filename = filename.replace(/-\w+\.js$/, `-${hash}.js`);
  for (const { metadata } of scripts) {
    metadata.requires = metadata.requires.map((name) =>
      name === filename ? runtime.filename : name,
    );
  }
}

module.exports = { startSmall };
