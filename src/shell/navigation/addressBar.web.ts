/** In the phone frame, the address bar belongs to the outer page. */
const topWindow = window.frameElement ? window.parent : window;

export const appOrigin: string | null = window.location.origin;
export const initialUrl: string | null = window.location.href;

let currentPath = topWindow.location.pathname;

/** Replaces the current history entry, since `backButton` manages the history. */
export function showPath(path: string): void {
  currentPath = path;
  if (topWindow.location.pathname !== path)
    topWindow.history.replaceState(topWindow.history.state, '', path);
}

// Going back restores the old URL, too.
window.addEventListener('popstate', () => showPath(currentPath));
