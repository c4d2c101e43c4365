import dayjs from 'dayjs';

import { useServerNow } from './useServerNow';

/** Those of some offers that have not ended. One that names no end has none. */
export function useUnexpiredOffers<Offer extends { expiry?: string }>(
  offers: readonly Offer[],
): Offer[] {
  const expiryTimes = offers.map(({ expiry }) => (expiry ? dayjs(expiry).valueOf() : Infinity));
  const now = useServerNow(expiryTimes);
  return offers.filter((_, index) => !(expiryTimes[index]! <= now));
}
