const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const { ensureToolsAvailable, getMainApplicationOrThrow } = AndroidConfig.Manifest;

/**
 * Sets attributes of the manifest's application, under Android's names without their prefix. They hold
 * over what a library says.
 */
module.exports = (config, attributes) =>
  withAndroidManifest(config, (manifest) => {
    const { $: application } = getMainApplicationOrThrow(ensureToolsAvailable(manifest.modResults));
    const names = Object.keys(attributes).map((name) => `android:${name}`);
    Object.values(attributes).forEach((value, at) => (application[names[at]] = String(value)));
    const others = application['tools:replace']?.split(',') ?? [];
    application['tools:replace'] = [...others, ...names].join();
    return manifest;
  });
