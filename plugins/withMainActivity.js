const { withMainActivity } = require('expo/config-plugins');
const rewrite = require('./rewrite');

/** The generated activity starts the component "main"; this one starts the app's own name. */
module.exports = (config, { component }) =>
  withMainActivity(config, (activity) => {
    rewrite(activity, /(getMainComponentName\(\): String = )"[^"]*"/, `$1"${component}"`);
    return activity;
  });
