const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * Keeps the main activity open when these settings of the phone change. Otherwise, Android restarts
 * it, which closes all screens.
 */
module.exports = (config, names) =>
  withAndroidManifest(config, (manifest) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(manifest.modResults);
    activity['android:configChanges'] += `|${names.join('|')}`;
    return manifest;
  });
