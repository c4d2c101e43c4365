const { withProjectBuildGradle } = require('expo/config-plugins');
const replaceGenerated = require('./replaceGenerated');

const compileSdkForLibraries = `subprojects {
    afterEvaluate { library ->
        if (library.plugins.hasPlugin('com.android.library')) {
            library.android.compileSdkVersion rootProject.ext.compileSdkVersion
        }
    }
}

`;

/**
 * Builds all libraries with the app's own version of the Android SDK. Some name an older one, and those are
 * refused what React Native brings: it asks for a newer.
 */
module.exports = (config) =>
  withProjectBuildGradle(config, (gradle) => {
    // With these the first project is read, and then it is too late.
    replaceGenerated(gradle, /^apply plugin: "expo-root-project"$/m, `${compileSdkForLibraries}$&`);
    return gradle;
  });
