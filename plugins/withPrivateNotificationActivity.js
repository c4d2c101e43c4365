const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const { ensureToolsAvailable, getMainApplicationOrThrow } = AndroidConfig.Manifest;

/**
 * The notification library lets every app on the phone start the activity that hears of presses, and
 * choose what was pressed and typed: it could write messages in the user's name.
 */
module.exports = (config) =>
  withAndroidManifest(config, (manifest) => {
    const application = getMainApplicationOrThrow(ensureToolsAvailable(manifest.modResults));
    const activity = {
      'android:name': 'app.notifee.core.NotificationReceiverActivity',
      'android:exported': 'false',
      'tools:replace': 'android:exported',
    };
    application.activity = [...(application.activity ?? []), { $: activity }];
    return manifest;
  });
