const { withAppBuildGradle } = require('expo/config-plugins');

const settingsInput = `
tasks.matching { it.name ==~ /createBundle.+JsAndAssets/ }.configureEach {
    inputs.property('settings', providers.environmentVariablesPrefixedBy('EXPO_PUBLIC_'))
}
`;

/**
 * The settings are built into the app's script, but Gradle looks at files alone: with others, it would
 * package the script of the last build, and users might get one that speaks to the sandbox.
 */
module.exports = (config) =>
  withAppBuildGradle(config, (gradle) => {
    gradle.modResults.contents += settingsInput;
    return gradle;
  });
