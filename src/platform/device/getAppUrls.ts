/** Such an address names no app, but something to be run or read in the place of who opens it. */
const unsafeSchemes = /^(javascript|vbscript|data|blob|file|content|filesystem|about|intent):/i;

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
export function getAppUrls(url: string): string[] {
  const [, place = '', intentParams = ''] = /^intent:(.*)#Intent;(.*)$/is.exec(url) ?? [];
  const params = new Map(
    intentParams.split(';').map((param) => {
      const [name = '', ...parts] = param.split('=');
      return [name, parts.join('=')];
    }),
  );
  const scheme = params.get('scheme');
  const fallbackUrl = decode(params.get('S.browser_fallback_url') ?? '');
  const candidates = intentParams
    ? [scheme ? `${scheme}:${place}` : '', /^https?:/i.test(fallbackUrl) ? fallbackUrl : '']
    : [url];
  return candidates.filter((address) => address && !unsafeSchemes.test(address));
}
