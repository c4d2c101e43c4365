const { withAppBuildGradle } = require('expo/config-plugins');

const refuseUnknownHosts = `
// In each build, since an installation of packages restores the library.
def blobUtils = project(':react-native-blob-util').file('src/main/java/com/ReactNativeBlobUtil/ReactNativeBlobUtilUtils.java')
blobUtils.text = blobUtils.text.replaceFirst(/(boolean verify\\(.+\\s+return) \\w+/, '$1 false')
`;

/**
 * The download library contains a check that accepts the certificate of any server. The app never
 * uses it, but the Play Store may refuse apps that contain it.
 */
module.exports = (config) =>
  withAppBuildGradle(config, (gradle) => {
    gradle.modResults.contents += refuseUnknownHosts;
    return gradle;
  });
