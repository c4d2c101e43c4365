const { withMainActivity } = require('expo/config-plugins');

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
    const parts =
      /^([^]*?class MainActivity .*\{\n)([^]*?onCreate\(savedInstanceState.*\{\n)([^]*)$/.exec(
        activity.modResults.contents,
      );
    if (!parts) throw new Error('The generated MainActivity has no onCreate to add to.');
    const [, start, create, rest] = parts;
    activity.modResults.contents = [start, onNewIntent, create, forget, rest].join('');
    return activity;
  });
