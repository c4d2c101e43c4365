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

let pendingLinks: Promise<OpenedLink | null>[] = [];
let homeLinkHandler: OpenLink | undefined;

const urlIfRecent = (link: OpenedLink | null): string | null =>
  link && isRecent(link.openedAt) ? link.url : null;

const isProfileLoaded = (): boolean => store.getState().userReducer.userProfileLoaded;

/** Home opens all further links that are no path, such as a friend's league. */
export function openLinksAtHome(open: OpenLink): () => void {
  homeLinkHandler = open;
  return () => {
    if (homeLinkHandler === open) homeLinkHandler = undefined;
  };
}

/** Returns the links of the last day that home could not open yet, the last one first, and forgets them. */
export async function takePendingLinks(): Promise<(string | null)[]> {
  const links = pendingLinks;
  pendingLinks = [];
  return (await Promise.all(links)).map(urlIfRecent);
}

/**
 * Opens the screens that links ask for, and shows in the address bar where the user is. A link waits
 * until the app has let its user in: neither the start, nor the sign-in, nor a forced update is skipped.
 */
export function followLinks(uriPrefix: string): () => void {
  const origins = appOrigin ? [uriPrefix, appOrigin] : [uriPrefix];
  let pendingRoute: ReturnType<typeof getRouteForLink>;
  /** Opened before the profile was loaded. If the session has expired, it is opened again after the sign-in. */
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
