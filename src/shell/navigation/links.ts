import { getInitialLink, type OpenedLink, storeInitialLink } from '../../core/initialLink';
import { isRecent } from '../../core/isRecent';
import { store } from '../../core/store';
import { links } from '../../platform/links';
import { appOrigin, initialUrl, showPath } from './addressBar';
import { getRouteForLink } from './getRouteForLink';
import { getFocusedRoute, isSignedInArea } from './navigationReducer';
import { getNavigationState, rootNavigation, subscribeToNavigation } from './navigator';
import { pathsByRouteName } from './routes';

type OpenLink = (url: string) => void;

let pending: Promise<OpenedLink | null>[] = [];
let openAtHome: OpenLink | undefined;

const urlIfRecent = (link: OpenedLink | null): string | null =>
  link && isRecent(link.openedAt) ? link.url : null;

const isProfileLoaded = (): boolean => store.getState().userReducer.userProfileLoaded;

/** Home opens all further links that are no path, such as a friend's league. */
export function openLinksAtHome(open: OpenLink): () => void {
  openAtHome = open;
  return () => {
    if (openAtHome === open) openAtHome = undefined;
  };
}

/** Returns the links of the last day that home could not open yet, the last one first, and forgets them. */
export async function takePendingLinks(): Promise<(string | null)[]> {
  const links = pending;
  pending = [];
  return (await Promise.all(links)).map(urlIfRecent);
}

/**
 * Opens the screens that links ask for, and shows in the address bar where the user is. A link waits
 * until the app has let its user in: neither the start, nor the sign-in, nor a forced update is skipped.
 */
export function followLinks(uriPrefix: string): () => void {
  const addresses = appOrigin ? [uriPrefix, appOrigin] : [uriPrefix];
  let waiting: ReturnType<typeof getRouteForLink>;
  /** Opened before the profile was loaded. If the session has expired, it is opened again after the sign-in. */
  let unconfirmed: typeof waiting;

  function follow(): void {
    const place = getNavigationState();
    if (!isSignedInArea(place)) {
      waiting ??= unconfirmed;
      unconfirmed = undefined;
      return;
    }
    if (!waiting) return showPath(`/${pathsByRouteName.get(getFocusedRoute(place).name) ?? ''}`);

    const { name: wanted, params } = waiting;
    if (!isProfileLoaded()) unconfirmed = waiting;
    waiting = undefined;
    rootNavigation.navigateByName(wanted, params);
  }

  function confirm(): void {
    if (isProfileLoaded()) unconfirmed = undefined;
  }

  function open(url: string | null): void {
    waiting = (url && getRouteForLink(url, addresses)) || waiting;
    follow();
  }

  function receive(url: string): void {
    if (openAtHome && isSignedInArea(getNavigationState())) openAtHome(url);
    else pending.unshift(storeInitialLink(url));
    open(url);
  }

  open(initialUrl);
  const stops = [links.subscribe(receive), subscribeToNavigation(follow), store.subscribe(confirm)];
  const first = getInitialLink().catch(() => null);
  pending = [first];
  void first.then((link) => open(urlIfRecent(link)));
  return () => stops.forEach((stop) => stop());
}
