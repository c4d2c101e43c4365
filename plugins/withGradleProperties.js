const { withGradleProperties } = require('expo/config-plugins');

/** Sets lines of the project's gradle.properties. */
module.exports = (config, properties) =>
  withGradleProperties(config, (gradle) => {
    const otherLines = gradle.modResults.filter(({ key }) => !(key in properties));
    const newLines = Object.entries(properties).map(([key, value]) => ({
      type: 'property',
      key,
      value,
    }));
    gradle.modResults = [...otherLines, ...newLines];
    return gradle;
  });
