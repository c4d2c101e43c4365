const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** Sets attributes of the manifest's application, under Android's names without their prefix. */
module.exports = (config, attributes) =>
  withAndroidManifest(config, (manifest) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    for (const [name, value] of Object.entries(attributes))
      application.$[`android:${name}`] = String(value);
    return manifest;
  });
