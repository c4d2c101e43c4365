const { withAppBuildGradle } = require('expo/config-plugins');
const withGradleProperties = require('./withGradleProperties');

/** Extensions for video and sound effects. */
const unusedExtensions = [
  'audio_beauty',
  'clear_vision',
  'content_inspect',
  'segmentation',
  'spatial_audio',
];

const withoutScreenSharing = `
// Its permission would need an explanation in the Play Store.
configurations.configureEach {
    exclude group: 'io.agora.rtc', module: 'full-screen-sharing'
}
`;

/**
 * Leaves out parts of the voice library that the app does not use, since it is by far the largest
 * one.
 */
module.exports = (config) =>
  withAppBuildGradle(
    withGradleProperties(config, {
      // Enough for all phones. Development builds for an emulator set their own.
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
