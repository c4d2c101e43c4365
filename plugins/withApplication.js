const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const { ensureToolsAvailable, getMainApplicationOrThrow } = AndroidConfig.Manifest;

/**
 * Sets attributes of the manifest's application, under Android's names without their prefix. All that the
 * app says there holds over what a library says: where two differ, nothing would be built.
 */
module.exports = (config, attributes) =>
  withAndroidManifest(config, (manifest) => {
    const { $: application } = getMainApplicationOrThrow(ensureToolsAvailable(manifest.modResults));
    for (const [name, value] of Object.entries(attributes)) {
      application[`android:${name}`] = String(value);
    }
    const names = Object.keys(application).filter((name) => name.startsWith('android:'));
    application['tools:replace'] = names.join();
    return manifest;
  });
