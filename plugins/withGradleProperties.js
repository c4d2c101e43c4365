const { withGradleProperties } = require('expo/config-plugins');

/** Sets lines of the project's gradle.properties. */
module.exports = (config, properties) =>
  withGradleProperties(config, (gradle) => {
    const others = gradle.modResults.filter(({ key }) => !(key in properties));
    const own = Object.entries(properties).map(([key, value]) => ({
      type: 'property',
      key,
      value,
    }));
    gradle.modResults = [...others, ...own];
    return gradle;
  });
