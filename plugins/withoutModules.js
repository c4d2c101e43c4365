const { withSettingsGradle } = require('expo/config-plugins');

/** Leaves out native modules that would otherwise be built in because their package is installed. */
module.exports = (config, names) =>
  withSettingsGradle(config, (settings) => {
    const link = /^expoAutolinking\.useExpoModules\(\)$/m;
    if (!link.test(settings.modResults.contents)) {
      throw new Error('The generated settings.gradle has no modules to leave out.');
    }
    const list = names.map((name) => `'${name}'`).join(', ');
    settings.modResults.contents = settings.modResults.contents.replace(
      link,
      `expoAutolinking.exclude = [${list}]\n$&`,
    );
    return settings;
  });
