const { withSettingsGradle } = require('expo/config-plugins');
const replaceGenerated = require('./replaceGenerated');

/** Excludes native modules that would otherwise be linked because their package is installed. */
module.exports = (config, names) =>
  withSettingsGradle(config, (settings) => {
    const quotedNames = names.map((name) => `'${name}'`).join(', ');
    const useModules = /^expoAutolinking\.useExpoModules\(\)$/m;
    replaceGenerated(settings, useModules, `expoAutolinking.exclude = [${quotedNames}]\n$&`);
    return settings;
  });
