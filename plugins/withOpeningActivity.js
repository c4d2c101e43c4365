const { AndroidConfig, withAndroidManifest, withMainActivity } = require('expo/config-plugins');
const replaceGenerated = require('./replaceGenerated');

const intent = (...categories) => ({
  action: [{ $: { 'android:name': 'android.intent.action.MAIN' } }],
  category: categories.map((name) => ({
    $: { 'android:name': `android.intent.category.${name}` },
  })),
});

const imports = `
import android.app.Activity
import android.content.Intent
`;

const activityClass = `
/**
 * Starts the app from its icon. If the app is already running, only brings it to the foreground.
 */
class OpeningActivity : Activity() {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(savedInstanceState)
    if (isTaskRoot) startActivity(Intent(this, MainActivity::class.java))
    finish()
  }
}
`;

/**
 * Starting the main activity closes the activities above it. The payment checkout would close if
 * the user looked up an OTP in another app and returned with the icon. So the icon has an activity
 * of its own. Links and notifications still start the main activity, which needs the category INFO
 * so that they can find it.
 */
module.exports = (config) => withCode(withActivities(config));

const withActivities = (config) =>
  withAndroidManifest(config, (manifest) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    const main = AndroidConfig.Manifest.getMainActivityOrThrow(manifest.modResults);
    const isLauncher = ({ category = [] }) =>
      category.some(({ $ }) => $['android:name'] === 'android.intent.category.LAUNCHER');
    const others = main['intent-filter'].filter((filter) => !isLauncher(filter));
    main['intent-filter'] = [intent('INFO'), ...others];
    application.activity.push({
      $: {
        'android:name': '.OpeningActivity',
        'android:exported': 'true',
        'android:theme': main.$['android:theme'],
        'android:screenOrientation': main.$['android:screenOrientation'],
      },
      'intent-filter': [intent('LAUNCHER')],
    });
    return manifest;
  });

const withCode = (config) =>
  withMainActivity(config, (activity) => {
    replaceGenerated(activity, /^package .+\n/, `$&${imports}`);
    // After "back", Android only keeps launcher activities in memory. This moves the main activity
    // to the background instead of closing it.
    const backPress = /(invokeDefaultOnBackPressed\(\) \{\n)[^]*?(\n {2}\}\n)/;
    replaceGenerated(activity, backPress, '$1    moveTaskToBack(true)$2');
    activity.modResults.contents += activityClass;
    return activity;
  });
