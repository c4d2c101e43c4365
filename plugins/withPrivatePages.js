const { withAppBuildGradle } = require('expo/config-plugins');

const denyPermissions = `
// In each build, since an installation of packages restores the library.
def webViewClient = project(':react-native-webview').file('src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java')
def grants = 'void onPermissionRequest(final PermissionRequest request) {'
def denies = grants + ' if (true) { request.deny(); return; }'
if (!webViewClient.text.contains(denies)) {
    if (!webViewClient.text.contains(grants)) {
        throw new GradleException('The web view library has changed: adapt plugins/withPrivatePages.js.')
    }
    webViewClient.text = webViewClient.text.replace(grants, denies)
}
`;

/**
 * Denies the camera and the microphone to web pages. By default, the web view library gives them to
 * every page without a question, once the user has allowed them to the app. It has no setting for
 * this, so the build changes its code.
 */
module.exports = (config) =>
  withAppBuildGradle(config, (gradle) => {
    gradle.modResults.contents += denyPermissions;
    return gradle;
  });
