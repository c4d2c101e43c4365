import { getInitialLink, type OpenedLink, storeInitialLink } from '../../core/initialLink';
import { isRecent } from '../../core/isRecent';
import { store } from '../../core/store';
import { links } from '../../platform/links';
import { ownAddress, showPath, startAddress } from './address';
import { linkRoute } from './linkRoute';
import { getNavigationState, rootNavigation, subscribeToNavigation } from './navigator';
import { pathOfRoute } from './routes';
import { focusedEntry, isSignedInArea } from './rules';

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
  const addresses = ownAddress ? [uriPrefix, ownAddress] : [uriPrefix];
  let waiting: ReturnType<typeof linkRoute>;
  /** Opened before the profile was loaded. If the session has expired, it is opened again after the sign-in. */
  let unconfirmed: typeof waiting;

  function follow(): void {
    const place = getNavigationState();
    if (!isSignedInArea(place)) {
      waiting ??= unconfirmed;
      unconfirmed = undefined;
      return;
    }
    if (!waiting) return showPath(`/${pathOfRoute.get(focusedEntry(place).name) ?? ''}`);

    const { name: wanted, params } = waiting;
    if (!isProfileLoaded()) unconfirmed = waiting;
    waiting = undefined;
    rootNavigation.navigateByName(wanted, params);
  }

  function confirm(): void {
    if (isProfileLoaded()) unconfirmed = undefined;
  }

  function open(url: string | null): void {
    waiting = (url && linkRoute(url, addresses)) || waiting;
    follow();
  }

  function receive(url: string): void {
    if (openAtHome && isSignedInArea(getNavigationState())) openAtHome(url);
    else pending.unshift(storeInitialLink(url));
    open(url);
  }

  open(startAddress);
  const stops = [links.subscribe(receive), subscribeToNavigation(follow), store.subscribe(confirm)];
  const first = getInitialLink().catch(() => null);
  pending = [first];
  void first.then((link) => open(urlIfRecent(link)));
  return () => stops.forEach((stop) => stop());
}
