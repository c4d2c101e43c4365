const { withMainActivity } = require('expo/config-plugins');
const replaceGenerated = require('./replaceGenerated');

const onNewIntent = `  // The script misses intents until it has rendered. Then it reads the latest.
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
 * When Android restarts the app after freeing its memory, it delivers the link or notification of
 * the first start again. This removes it, so that each opens its screen only once.
 */
module.exports = (config) =>
  withMainActivity(config, (activity) => {
    replaceGenerated(activity, /class MainActivity .*\{\n/, `$&${onNewIntent}`);
    replaceGenerated(activity, /onCreate\(savedInstanceState.*\{\n/, `$&${clearHandledIntent}`);
    return activity;
  });
