/** These URLs run code or read files instead of opening an app. */
const unsafeSchemes = /^(javascript|vbscript|data|blob|file|content|filesystem|about|intent):/i;

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return '';
  }
}

/**
 * Returns the URLs to try, one after the other. Payment pages often link to apps with `intent:`
 * URLs, which only Chrome understands. They contain the app's own URL, and often a web page for
 * users without the app.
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
  return candidates.filter((url) => url && !unsafeSchemes.test(url));
}
