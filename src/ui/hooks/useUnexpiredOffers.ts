import dayjs from 'dayjs';

import { useServerNow } from './useServerNow';

/** The offers that have not expired. Offers without `expiry` never do. */
export function useUnexpiredOffers<Offer extends { expiry?: string }>(
  offers: readonly Offer[],
): Offer[] {
  const expiryTimes = offers.map(({ expiry }) => (expiry ? dayjs(expiry).valueOf() : Infinity));
  const now = useServerNow(expiryTimes);
  return offers.filter((_, index) => !(expiryTimes[index]! <= now));
}
