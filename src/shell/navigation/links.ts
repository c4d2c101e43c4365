import { isRecent } from '../../core/isRecent';
import { getInitialLink, type OpenedLink, storeInitialLink } from '../../core/storage/initialLink';
import { store } from '../../core/store';
import { links } from '../../platform/links';
import { appOrigin, initialUrl, showPath } from './addressBar';
import { getRouteForLink } from './getRouteForLink';
import { getFocusedRoute, isSignedInArea } from './navigationReducer';
import { getNavigationState, rootNavigation, subscribeToNavigation } from './navigator';
import { pathsByRouteName } from './routes';

type OpenLink = (url: string) => void;

let pendingLinks: Promise<OpenedLink | null>[] = [];
let homeLinkHandler: OpenLink | undefined;

const urlIfRecent = (link: OpenedLink | null): string | null =>
  link && isRecent(link.openedAt) ? link.url : null;

const isProfileLoaded = (): boolean => store.getState().userReducer.userProfileLoaded;

/** Sets the handler for links without a route of their own, such as invitations to a league. */
export function openLinksAtHome(open: OpenLink): () => void {
  homeLinkHandler = open;
  return () => {
    if (homeLinkHandler === open) homeLinkHandler = undefined;
  };
}

/**
 * Returns the links of the last 24 hours that were opened before home was ready, the latest first,
 * and clears them.
 */
export async function takePendingLinks(): Promise<(string | null)[]> {
  const links = pendingLinks;
  pendingLinks = [];
  return (await Promise.all(links)).map(urlIfRecent);
}

/**
 * Opens the routes of links, and shows the current route in the address bar. Links wait until the
 * user is signed in and no update is forced.
 */
export function followLinks(uriPrefix: string): () => void {
  const origins = appOrigin ? [uriPrefix, appOrigin] : [uriPrefix];
  let pendingRoute: ReturnType<typeof getRouteForLink>;
  /**
   * Opened before the profile was loaded. If the session turns out to be expired, it is opened
   * again after the sign-in.
   */
  let unconfirmedRoute: typeof pendingRoute;

  function openPendingRoute(): void {
    const state = getNavigationState();
    if (!isSignedInArea(state)) {
      pendingRoute ??= unconfirmedRoute;
      unconfirmedRoute = undefined;
      return;
    }
    if (!pendingRoute)
      return showPath(`/${pathsByRouteName.get(getFocusedRoute(state).name) ?? ''}`);

    const { name, params } = pendingRoute;
    if (!isProfileLoaded()) unconfirmedRoute = pendingRoute;
    pendingRoute = undefined;
    rootNavigation.navigateByName(name, params);
  }

  function forgetIfConfirmed(): void {
    if (isProfileLoaded()) unconfirmedRoute = undefined;
  }

  function open(url: string | null): void {
    pendingRoute = (url && getRouteForLink(url, origins)) || pendingRoute;
    openPendingRoute();
  }

  function handleLink(url: string): void {
    if (homeLinkHandler && isSignedInArea(getNavigationState())) homeLinkHandler(url);
    else pendingLinks.unshift(storeInitialLink(url));
    open(url);
  }

  open(initialUrl);
  const unsubscribers = [
    links.subscribe(handleLink),
    subscribeToNavigation(openPendingRoute),
    store.subscribe(forgetIfConfirmed),
  ];
  const initialLink = getInitialLink().catch(() => null);
  pendingLinks = [initialLink];
  void initialLink.then((link) => open(urlIfRecent(link)));
  return () => unsubscribers.forEach((unsubscribe) => unsubscribe());
}
