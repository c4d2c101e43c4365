const { withMainActivity } = require('expo/config-plugins');
const replaceGenerated = require('./replaceGenerated');

const onNewIntent = `  /** Before it has drawn anything, the script hears of nothing. It asks later what has come last. */
  override fun onNewIntent(intent: android.content.Intent) {
    val hasDrawn = (reactDelegate?.reactRootView?.childCount ?: 0) > 0
    if (!hasDrawn) setIntent(intent)
    super.onNewIntent(intent)
  }

`;

const clearHandledIntent = `    val fromRecents = intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY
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
    replaceGenerated(activity, /class MainActivity .*\{\n/, `$&${onNewIntent}`);
    replaceGenerated(activity, /onCreate\(savedInstanceState.*\{\n/, `$&${clearHandledIntent}`);
    return activity;
  });
