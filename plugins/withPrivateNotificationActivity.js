const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const { ensureToolsAvailable, getMainApplicationOrThrow } = AndroidConfig.Manifest;

/**
 * By default, every app on the phone can start the activity that handles notification taps, and
 * choose the action and the reply. It could send messages in the user's name.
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
