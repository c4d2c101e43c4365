const style = `
  body { margin: 0; padding: 24px; background: #10131f; color: #eef0f7;
    font: 16px/1.5 system-ui, sans-serif; }
  main { max-width: 420px; margin: 0 auto; }
  h1 { font-size: 22px; line-height: 1.3; }
  button { display: block; width: 100%; min-height: 48px; margin: 12px 0; border: 0;
    border-radius: 8px; background: #2f6bff; color: #fff; font: inherit; font-weight: 600; }
  button.quiet { background: #262b3f; }
`;

/** A browser does not tell the app where a page from elsewhere has gone: the page says it itself. */
const tellAddress = `
  for (const app of [window.opener, window.parent])
    if (app && app !== window) app.postMessage({ navigatedTo: location.href }, '*');
`;

export const escapeHtml = (text: string): string =>
  text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** A web page of the sandbox. The content is HTML. */
export const page = (title: string, content: string, script = ''): string => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>${style}</style>
</head>
<body>
<main class="static-page"><h1 class="page_title">${escapeHtml(title)}</h1>${content}</main>
<script>${tellAddress}${script}</script>
</body>
</html>`;
