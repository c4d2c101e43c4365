const { withAppBuildGradle } = require('expo/config-plugins');
const withGradleProperties = require('./withGradleProperties');

/** Parts of the voice service that only calls with video, or with effects, load. */
const unusedExtensions = [
  'audio_beauty',
  'clear_vision',
  'content_inspect',
  'segmentation',
  'spatial_audio',
];

const withoutScreenSharing = `
// Its permission would have to be explained to the store.
configurations.configureEach {
    exclude group: 'io.agora.rtc', module: 'full-screen-sharing'
}
`;

/** The library for voice rooms is by far the app's largest: only what people talk with is packaged. */
module.exports = (config) =>
  withAppBuildGradle(
    withGradleProperties(config, {
      // Phones have no other processors. For an emulator the development build names its own.
      reactNativeArchitectures: 'armeabi-v7a,arm64-v8a',
      'android.packagingOptions.excludes': unusedExtensions
        .map((name) => `**/libagora_${name}_extension.so`)
        .join(),
    }),
    (gradle) => {
      gradle.modResults.contents += withoutScreenSharing;
      return gradle;
    },
  );
