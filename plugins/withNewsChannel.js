const { AndroidConfig, withAndroidManifest, withStringsXml } = require('expo/config-plugins');

const { addMetaDataItemToMainApplication, ensureToolsAvailable, getMainApplicationOrThrow } =
  AndroidConfig.Manifest;

const CHANNEL = 'com.google.firebase.messaging.default_notification_channel_id';

/**
 * The operator's own messages are shown by the phone, in this channel of the app. It is named through a
 * text resource: Android takes bare digits for a number, and then they end in a channel without a sound.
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
