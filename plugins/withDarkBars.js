const { AndroidConfig, withAndroidStyles, withMainApplication } = require('expo/config-plugins');
const replaceGenerated = require('./replaceGenerated');

const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;

const alwaysDark = `    androidx.appcompat.app.AppCompatDelegate.setDefaultNightMode(
      androidx.appcompat.app.AppCompatDelegate.MODE_NIGHT_YES
    )
`;

/**
 * The app is always dark, and draws behind the navigation bar. By default, Android adds a light
 * strip there.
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
  // Before Android 10, the colour of the strip depends on the night mode.
  return withMainApplication(withoutStrip, (application) => {
    replaceGenerated(application, /override fun onCreate\(\) \{\n/, `$&${alwaysDark}`);
    return application;
  });
};
