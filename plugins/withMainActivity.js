const { withMainActivity } = require('expo/config-plugins');
const replaceGenerated = require('./replaceGenerated');

/** Changes the name of the component that the activity starts. The generated name is "main". */
module.exports = (config, { component }) =>
  withMainActivity(config, (activity) => {
    replaceGenerated(activity, /(getMainComponentName\(\): String = )"[^"]*"/, `$1"${component}"`);
    return activity;
  });
