const { withAndroidManifest } = require('expo/config-plugins');

/** The host must be set, or apps whose filter contains a host don't match. */
const getViewIntent = (scheme) => ({
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': scheme, 'android:host': '*' } }],
});

/**
 * Lets the app see other apps: those with the given packages, and those that open the given
 * schemes. Android hides all others.
 */
module.exports = (config, { packages, schemes }) =>
  withAndroidManifest(config, (manifest) => {
    const { manifest: root } = manifest.modResults;
    const [queries = {}, ...others] = root.queries ?? [];
    const packageElements = packages.map((name) => ({ $: { 'android:name': name } }));
    const visible = {
      ...queries,
      package: [...(queries.package ?? []), ...packageElements],
      intent: [...(queries.intent ?? []), ...schemes.map(getViewIntent)],
    };
    root.queries = [visible, ...others];
    return manifest;
  });
