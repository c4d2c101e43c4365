const withGradleProperties = require('./withGradleProperties');

/** Extensions for video and sound effects. */
const unusedExtensions = [
  'audio_beauty',
  'clear_vision',
  'content_inspect',
  'face_capture',
  'face_detection',
  'lip_sync',
  'segmentation',
  'spatial_audio',
  'video_av1_decoder',
  'video_av1_encoder',
  'video_quality_analyzer',
];

/**
 * Leaves out parts of the voice library that the app does not use, since it is by far the largest
 * one.
 */
module.exports = (config) =>
  withGradleProperties(config, {
    // Enough for all phones. Development builds for an emulator set their own.
    reactNativeArchitectures: 'armeabi-v7a,arm64-v8a',
    'android.packagingOptions.excludes': unusedExtensions
      .map((name) => `**/libagora_${name}_extension.so`)
      .join(),
  });
