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
/** Stands behind the app's icon. Where the app runs, it is only brought back as it was left. */
class OpeningActivity : Activity() {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(savedInstanceState)
    if (isTaskRoot) startActivity(Intent(this, MainActivity::class.java))
    finish()
  }
}
`;

/**
 * There is one main activity only, and whatever starts it closes what lies over it: the checkout, when
 * somebody fetches a code from another app and comes back by the icon. So the icon starts an activity of
 * its own. Links and notifications go on starting the main one, which they find as the package's INFO.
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
    // Android leaves only what the icon starts in memory by itself.
    const backPress = /(invokeDefaultOnBackPressed\(\) \{\n)[^]*?(\n {2}\}\n)/;
    replaceGenerated(activity, backPress, '$1    moveTaskToBack(true)$2');
    activity.modResults.contents += activityClass;
    return activity;
  });
