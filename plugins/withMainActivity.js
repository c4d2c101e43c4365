const { withMainActivity } = require('expo/config-plugins');

/** The generated activity starts the component "main"; this one starts the app's own name. */
module.exports = (config, { component }) =>
  withMainActivity(config, (activity) => {
    const generated = /(getMainComponentName\(\): String = )"[^"]*"/;
    if (!generated.test(activity.modResults.contents)) {
      throw new Error('The generated MainActivity has no getMainComponentName to set.');
    }
    activity.modResults.contents = activity.modResults.contents.replace(
      generated,
      `$1"${component}"`,
    );
    return activity;
  });
