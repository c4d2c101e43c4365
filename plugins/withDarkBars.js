const { AndroidConfig, withAndroidStyles, withMainApplication } = require('expo/config-plugins');
const replaceGenerated = require('./replaceGenerated');

const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;

const alwaysDark = `    androidx.appcompat.app.AppCompatDelegate.setDefaultNightMode(
      androidx.appcompat.app.AppCompatDelegate.MODE_NIGHT_YES
    )
`;

/**
 * The app is dark whatever the phone is set to, and draws behind the system's buttons. Without being told,
 * Android puts a light strip between the two.
 */
module.exports = (config) => {
  const withoutStrip = withAndroidStyles(config, (styles) => {
    styles.modResults = assignStylesValue(styles.modResults, {
      add: true,
      parent: getAppThemeGroup(),
      name: 'android:enforceNavigationBarContrast',
      value: 'false',
    });
    return styles;
  });
  // Before Android 10 the strip has the colour of the system's mode.
  return withMainApplication(withoutStrip, (application) => {
    replaceGenerated(application, /override fun onCreate\(\) \{\n/, `$&${alwaysDark}`);
    return application;
  });
};
