/*
 * Builds the complete documents that the page routes send, with a common style, embedded fonts and
 * a script that connects the page to the app around it. `html` takes the whole body, and `page`
 * puts a heading and content into a narrow column. Both escape only the title, so callers must
 * escape the values that they place in the content.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/** Embeds the font of the app, since the pages open inside it. */
const fontFace = (name: string, weight: number): string => {
  const font = readFileSync(join(__dirname, `../../assets/fonts/ProductSans-${name}.ttf`));
  return `@font-face { font-family: Zorvani; font-weight: ${weight}; src: url(data:font/ttf;base64,${font.toString('base64')}); }`;
};

/**
 * Put together once on import, so both font files must exist by then, and every page carries them
 * in full.
 */
const style = `
  ${fontFace('Regular', 400)}
  ${fontFace('Bold', 700)}
  body { margin: 0; padding: 24px; background: #10131f; color: #eef0f7;
    font: 16px/1.5 Zorvani, sans-serif; }
  main { max-width: 420px; margin: 0 auto; }
  h1 { font-size: 22px; line-height: 1.3; }
  button { display: block; width: 100%; min-height: 48px; margin: 12px 0; border: 0;
    border-radius: 8px; background: #2f6bff; color: #fff; font: inherit; font-weight: 600; }
  button.quiet { background: #262b3f; }
  a { color: #8aa8ff; }
  input, textarea { display: block; box-sizing: border-box; width: 100%; margin: 12px 0; padding: 12px;
    border: 0; border-radius: 8px; background: #434a5e; color: inherit; font: inherit; }
`;

/**
 * Browsers hide from the app what happens in a page of another origin. So the page reports its URL
 * and tapped links, submits forms without leaving the frame, and runs scripts that the app sends.
 */
const embeddedPageScript = `{
  const apps = [window.opener, window.parent].filter((app) => app && app !== window);
  const tell = (word) => apps.forEach((app) => app.postMessage(word, '*'));
  tell({ navigatedTo: location.href });
  addEventListener('message', ({ source, data }) => {
    if (source === window.parent && data?.runs) (0, eval)(data.runs);
  });
  if (window.parent !== window) {
    document.addEventListener('click', (event) => {
      const link = event.target.closest('a[href]');
      if (!link) return;
      event.preventDefault();
      tell({ opens: link.href });
    });
    document.addEventListener('submit', async (event) => {
      event.preventDefault();
      const { target: form, submitter } = event;
      const body = new URLSearchParams(new FormData(form, submitter));
      const { url } = await fetch(form.action, { method: 'POST', body });
      location.replace(url);
    });
  }
}`;

/**
 * Turns each sign into a numeric reference, for example " into &#34;. One pass handles all signs,
 * so the & of a new reference isn't escaped again. Quotes are included because callers also use
 * the result inside quoted attributes.
 */
export const escapeHtml = (text: string): string =>
  text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

/**
 * `script` shares one element with the embedded script and runs after it. The braces around the
 * embedded script keep its constants, such as `apps`, apart from those of `script`, but a syntax
 * error in either would stop both.
 */
export const html = (title: string, body: string, script = ''): string => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>${style}</style>
</head>
<body>
${body}
<script>${embeddedPageScript}${script}</script>
</body>
</html>`;

/** `content` is HTML. */
export const page = (title: string, content: string, script?: string): string =>
  html(title, `<main><h1>${escapeHtml(title)}</h1>${content}</main>`, script);
