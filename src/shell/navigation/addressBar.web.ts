/** The address bar belongs to the page, also when the app runs in the phone frame on it. */
const topWindow = window.frameElement ? window.parent : window;

export const appOrigin: string | null = window.location.origin;
export const initialUrl: string | null = window.location.href;

let currentPath = topWindow.location.pathname;

/** Steps back are the back button's business: the address changes without adding to them. */
export function showPath(path: string): void {
  currentPath = path;
  if (topWindow.location.pathname !== path)
    topWindow.history.replaceState(topWindow.history.state, '', path);
}

// A step back also brings back the address of that time.
window.addEventListener('popstate', () => showPath(currentPath));
