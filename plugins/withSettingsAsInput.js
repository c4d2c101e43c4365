const { withAppBuildGradle } = require('expo/config-plugins');

const settingsInput = `
tasks.matching { it.name ==~ /createBundle.+JsAndAssets/ }.configureEach {
    inputs.property('settings', providers.environmentVariablesPrefixedBy('EXPO_PUBLIC_'))
}
`;

/**
 * Makes the settings an input of the Gradle task that bundles the script. By default, Gradle only
 * checks files: after a change of settings, it would reuse the old bundle, and a release might use
 * the sandbox.
 */
module.exports = (config) =>
  withAppBuildGradle(config, (gradle) => {
    gradle.modResults.contents += settingsInput;
    return gradle;
  });
