import { actions } from '../../../api';
import type { DepositOffer } from '../../../core/records/offers';
import { serverTime } from '../../../core/serverTime';

/** Also removes offers without `expiry`, and those that end within a second. */
const removeExpired = (offers: readonly DepositOffer[], now: number): DepositOffer[] =>
  offers.filter(({ expiry }) => Date.parse(expiry ?? '') - now >= 1000);

/** Returns true if the offers are loaded. */
export async function loadDepositOffers(): Promise<boolean> {
  let isLoaded = false;
  await actions.getoffers(({ status, data }) => {
    if (status !== 200) return;
    isLoaded = true;
    const offers = data.offers?.deposit_offers ?? [];
    actions.setDepositOffers(removeExpired(offers, serverTime()));
  });
  return isLoaded;
}
