const { withAndroidManifest } = require('expo/config-plugins');

/**
 * Offers the app to phones without this hardware, too. By default, the Play Store requires all
 * hardware that belongs to a permission.
 */
module.exports = (config, names) =>
  withAndroidManifest(config, (manifest) => {
    manifest.modResults.manifest['uses-feature'] = names.map((name) => ({
      $: { 'android:name': `android.hardware.${name}`, 'android:required': 'false' },
    }));
    return manifest;
  });
