const { withAndroidManifest } = require('expo/config-plugins');

/** An app learns only of those other apps that it names in its manifest. */
module.exports = (config, { packages }) =>
  withAndroidManifest(config, (manifest) => {
    const { manifest: root } = manifest.modResults;
    const [queries = {}, ...others] = root.queries ?? [];
    const named = packages.map((name) => ({ $: { 'android:name': name } }));
    root.queries = [{ ...queries, package: [...(queries.package ?? []), ...named] }, ...others];
    return manifest;
  });
