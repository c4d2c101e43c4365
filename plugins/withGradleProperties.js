const { withGradleProperties } = require('expo/config-plugins');

/** Sets properties in gradle.properties. */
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
