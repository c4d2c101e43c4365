const { AndroidConfig, withAndroidManifest, withStringsXml } = require('expo/config-plugins');

const { addMetaDataItemToMainApplication, ensureToolsAvailable, getMainApplicationOrThrow } =
  AndroidConfig.Manifest;

const CHANNEL = 'com.google.firebase.messaging.default_notification_channel_id';

/**
 * Sets the notification channel for push messages that Android shows itself. The id is a string
 * resource, since Android would read digits in the manifest as a number, and use a channel without
 * a sound.
 */
module.exports = (config, { id }) =>
  withStringsXml(
    withAndroidManifest(config, (manifest) => {
      const application = getMainApplicationOrThrow(ensureToolsAvailable(manifest.modResults));
      addMetaDataItemToMainApplication(application, CHANNEL, '@string/news_channel');
      const item = application['meta-data'].find(({ $ }) => $['android:name'] === CHANNEL);
      item.$['tools:replace'] = 'android:value';
      return manifest;
    }),
    (strings) => {
      const text = { $: { name: 'news_channel', translatable: 'false' }, _: id };
      strings.modResults = AndroidConfig.Strings.setStringItem([text], strings.modResults);
      return strings;
    },
  );
