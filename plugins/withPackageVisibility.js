const { withAndroidManifest } = require('expo/config-plugins');

/** Without a host, it would find no app that names the one that it opens. */
const getViewIntent = (scheme) => ({
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': scheme, 'android:host': '*' } }],
});

/** An app learns only of those other apps that its manifest names, by themselves or by what they open. */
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
