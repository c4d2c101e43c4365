const { withAppBuildGradle } = require('expo/config-plugins');

/** Excludes Java libraries that others require, each as "group:name". */
module.exports = (config, libraries) =>
  withAppBuildGradle(config, (gradle) => {
    const excludes = libraries.map((library) => {
      const [group, name] = library.split(':');
      return `    exclude group: '${group}', module: '${name}'\n`;
    });
    gradle.modResults.contents += `\nconfigurations.configureEach {\n${excludes.join('')}}\n`;
    return gradle;
  });
