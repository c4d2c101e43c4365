const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * Offers the app to phones without this hardware, too. By default, the Play Store requires all
 * hardware that belongs to a permission.
 */
module.exports = (config, names) =>
  withAndroidManifest(config, (manifest) => {
    const { manifest: root } = AndroidConfig.Manifest.ensureToolsAvailable(manifest.modResults);
    root['uses-feature'] = names.map((name) => ({
      $: {
        'android:name': `android.hardware.${name}`,
        'android:required': 'false',
        // Otherwise, a library that requires the hardware would win.
        'tools:replace': 'android:required',
      },
    }));
    return manifest;
  });
