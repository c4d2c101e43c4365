const { withSettingsGradle } = require('expo/config-plugins');
const rewrite = require('./rewrite');

/** Leaves out native modules that would otherwise be built in because their package is installed. */
module.exports = (config, names) =>
  withSettingsGradle(config, (settings) => {
    const list = names.map((name) => `'${name}'`).join(', ');
    const link = /^expoAutolinking\.useExpoModules\(\)$/m;
    rewrite(settings, link, `expoAutolinking.exclude = [${list}]\n$&`);
    return settings;
  });
