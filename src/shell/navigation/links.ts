import { firstLink, keepLink } from '../../core/firstLink';
import { links } from '../../platform/links';
import { ownAddress, showPath, startAddress } from './address';
import { linkRoute } from './linkRoute';
import { currentPlace, moves, watchPlace } from './navigator';
import { pathOfRoute } from './routes';
import { focusedEntry, isInside } from './rules';

let early: Promise<string | null>[] = [];

/**
 * The links that were opened before their user was let in, the last one first. They are given once: home
 * follows what is no path, such as a friend's league, and was not there yet.
 */
export function takeEarlyLinks(): Promise<(string | null)[]> {
  const links = early;
  early = [];
  return Promise.all(links);
}

/**
 * Opens the screens that links ask for, and shows in the address bar where the user is. A link waits
 * until the app has let its user in: neither the start, nor the sign-in, nor a forced update is skipped.
 */
export function followLinks(uriPrefix: string): () => void {
  const addresses = ownAddress ? [uriPrefix, ownAddress] : [uriPrefix];
  let waiting: ReturnType<typeof linkRoute>;

  function follow(): void {
    const place = currentPlace();
    if (!isInside(place)) return;
    if (!waiting) return showPath(`/${pathOfRoute.get(focusedEntry(place).name) ?? ''}`);

    const { name: wanted, params } = waiting;
    waiting = undefined;
    moves.navigateByName(wanted, params);
  }

  function open(url: string | null): void {
    waiting = (url && linkRoute(url, addresses)) || waiting;
    follow();
  }

  function receive(url: string): void {
    if (!isInside(currentPlace())) {
      early.unshift(Promise.resolve(url));
      void keepLink(url);
    }
    open(url);
  }

  open(startAddress);
  const stops = [links.subscribe(receive), watchPlace(follow)];
  const first = firstLink().catch(() => null);
  early = [first];
  void first.then(open);
  return () => stops.forEach((stop) => stop());
}
