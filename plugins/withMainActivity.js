const { withMainActivity } = require('expo/config-plugins');
const replaceGenerated = require('./replaceGenerated');

/** The generated activity starts the component "main"; this one starts the app's own name. */
module.exports = (config, { component }) =>
  withMainActivity(config, (activity) => {
    replaceGenerated(activity, /(getMainComponentName\(\): String = )"[^"]*"/, `$1"${component}"`);
    return activity;
  });
