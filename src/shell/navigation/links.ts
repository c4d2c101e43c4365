import { firstLink, keepLink } from '../../core/firstLink';
import { links } from '../../platform/links';
import { ownAddress, showPath, startAddress } from './address';
import { linkRoute } from './linkRoute';
import { currentPlace, outerMoves, watchPlace } from './navigator';
import { pathOfRoute } from './routes';
import { focusedEntry, isInside } from './rules';

let early: string | undefined;

/**
 * The last link that was opened before its user was let in, once. Home follows what is no path, such as a
 * friend's league, and was not there yet.
 */
export function takeEarlyLink(): string | undefined {
  const link = early;
  early = undefined;
  return link;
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
    outerMoves.navigateByName(wanted, params);
  }

  function open(url: string | null): void {
    waiting = (url && linkRoute(url, addresses)) || waiting;
    follow();
  }

  function receive(url: string): void {
    if (!isInside(currentPlace())) {
      early = url;
      void keepLink(url);
    }
    open(url);
  }

  open(startAddress);
  const stops = [links.subscribe(receive), watchPlace(follow)];
  firstLink().then(open, () => {});
  return () => stops.forEach((stop) => stop());
}
