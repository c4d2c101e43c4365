const { withMainActivity } = require('expo/config-plugins');
const rewrite = require('./rewrite');

const onNewIntent = `  private var isNew = true

  override fun onResume() {
    super.onResume()
    isNew = false
  }

  /** What brings a freed app back comes before the script can hear of it: that asks later. */
  override fun onNewIntent(intent: android.content.Intent) {
    if (isNew) setIntent(intent)
    super.onNewIntent(intent)
  }

`;

const forget = `    val fromRecents = intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY
    if (savedInstanceState != null || fromRecents != 0) {
      intent = android.content.Intent(this, javaClass)
    }
`;

/**
 * Android keeps the link or the tapped message that has started the app, and hands it over again when it
 * brings the app back after freeing its memory. Each of them leads to its screen once.
 */
module.exports = (config) =>
  withMainActivity(config, (activity) => {
    rewrite(activity, /class MainActivity .*\{\n/, `$&${onNewIntent}`);
    rewrite(activity, /onCreate\(savedInstanceState.*\{\n/, `$&${forget}`);
    return activity;
  });
