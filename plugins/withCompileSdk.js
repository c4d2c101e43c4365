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
 * Compiles all libraries with the app's version of the Android SDK. Some use an older one, which
 * React Native does not support.
 */
module.exports = (config) =>
  withProjectBuildGradle(config, (gradle) => {
    // Must come before these plugins, which evaluate the first project.
    replaceGenerated(gradle, /^apply plugin: "expo-root-project"$/m, `${compileSdkForLibraries}$&`);
    return gradle;
  });
