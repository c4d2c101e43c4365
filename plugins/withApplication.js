const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const { ensureToolsAvailable, getMainApplicationOrThrow } = AndroidConfig.Manifest;

/**
 * Sets attributes of `<application>` in the manifest, without the prefix "android:". They override
 * those of the libraries. Without that, the build would fail if two manifests differ.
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
