const { AndroidConfig, withAndroidStyles, withMainApplication } = require('expo/config-plugins');
const rewrite = require('./rewrite');

const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;

const staysDark = `    androidx.appcompat.app.AppCompatDelegate.setDefaultNightMode(
      androidx.appcompat.app.AppCompatDelegate.MODE_NIGHT_YES
    )
`;

/**
 * The app is dark whatever the phone is set to, and draws behind the system's buttons. Without being told,
 * Android puts a light strip between the two.
 */
module.exports = (config) => {
  const clear = withAndroidStyles(config, (styles) => {
    styles.modResults = assignStylesValue(styles.modResults, {
      add: true,
      parent: getAppThemeGroup(),
      name: 'android:enforceNavigationBarContrast',
      value: 'false',
    });
    return styles;
  });
  // Before Android 10 the strip has the colour of the system's mode.
  return withMainApplication(clear, (application) => {
    rewrite(application, /override fun onCreate\(\) \{\n/, `$&${staysDark}`);
    return application;
  });
};
