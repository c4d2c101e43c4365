/** Such an address names no app, but something to be run or read in the place of who opens it. */
const unsafe = /^(javascript|vbscript|data|blob|file|content|filesystem|about|intent):/i;

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return '';
  }
}

/**
 * What to open for an address, the next one where no app takes the first. Web pages name apps by an
 * "intent" of Chrome's, which the phone itself does not understand: the app's own address is in it, and
 * often a page for who does not have the app.
 */
export function appUrlsFor(url: string): string[] {
  const [, place = '', extras = ''] = /^intent:(.*)#Intent;(.*)$/is.exec(url) ?? [];
  const values = new Map(
    extras.split(';').map((extra) => {
      const [name = '', ...value] = extra.split('=');
      return [name, value.join('=')];
    }),
  );
  const scheme = values.get('scheme');
  const page = decode(values.get('S.browser_fallback_url') ?? '');
  const named = extras
    ? [scheme ? `${scheme}:${place}` : '', /^https?:/i.test(page) ? page : '']
    : [url];
  return named.filter((address) => address && !unsafe.test(address));
}
