const { withAppBuildGradle } = require('expo/config-plugins');

const refusal = String.raw`
// Each build changes the library, since an installation of packages restores it.
project(':react-native-webview').file('src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java').with { client ->
    def refusal = 'if (true) { request.deny(); return; }'
    if (client.text.contains(refusal)) return
    def refusing = client.text.replaceFirst(/void onPermissionRequest\(.*\) \{/, '$0 ' + refusal)
    if (!refusing.contains(refusal)) {
        throw new GradleException('The web view library has changed: adapt plugins/withPrivatePages.js.')
    }
    client.text = refusing
}
`;

/**
 * Refuses the camera and the microphone to web pages. By default, the web view library gives them
 * to every page without a question, once the user has allowed them to the app.
 */
module.exports = (config) =>
  withAppBuildGradle(config, (gradle) => {
    gradle.modResults.contents += refusal;
    return gradle;
  });
