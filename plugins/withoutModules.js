const { withSettingsGradle } = require('expo/config-plugins');
const replaceGenerated = require('./replaceGenerated');

/** Leaves out native modules that would otherwise be built in because their package is installed. */
module.exports = (config, names) =>
  withSettingsGradle(config, (settings) => {
    const quotedNames = names.map((name) => `'${name}'`).join(', ');
    const useModules = /^expoAutolinking\.useExpoModules\(\)$/m;
    replaceGenerated(settings, useModules, `expoAutolinking.exclude = [${quotedNames}]\n$&`);
    return settings;
  });
