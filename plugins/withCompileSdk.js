const { withProjectBuildGradle } = require('expo/config-plugins');

const forAll = `subprojects {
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
    const plugins = /^apply plugin: "expo-root-project"$/m;
    if (!plugins.test(gradle.modResults.contents)) {
      throw new Error('The generated build.gradle has no plugins to stand before.');
    }
    gradle.modResults.contents = gradle.modResults.contents.replace(plugins, `${forAll}$&`);
    return gradle;
  });
