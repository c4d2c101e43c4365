/** Its link replaces it in the history, since a browser cannot go back to a `blob:` page. */
const createClosedPage = (reopen: string) => `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>Zorvani</title>
<style>
  body { display: grid; place-content: center; gap: 16px; min-height: 100vh; margin: 0;
    background: #05070d; color: #fff; font: 16px system-ui, sans-serif; text-align: center; }
  a { color: #7da7ff; }
</style>
<p>Zorvani is closed.</p>
<a href="${reopen}" onclick="location.replace(href); return false">Open it again</a>`;

/**
 * Browsers don't let a page close a tab that the user has opened, so this page replaces the app.
 */
export function leaveApp(): void {
  const reopen = window.location.href.replace(/[<>"&]/g, encodeURIComponent);
  window.location.replace(
    URL.createObjectURL(new Blob([createClosedPage(reopen)], { type: 'text/html' })),
  );
}
