import { actions } from '../../../api';
import type { DepositOffer } from '../../../core/records/offers';
import { serverTime } from '../../../core/serverTime';

/** Those that still run. */
const runningOffers = (offers: readonly DepositOffer[], now: number): DepositOffer[] =>
  offers.filter(({ expiry }) => Date.parse(expiry ?? '') - now >= 1000);

export const loadDepositOffers = () =>
  actions.getoffers(({ data }) => {
    const offers = data.offers?.deposit_offers ?? [];
    actions.setDepositOffers(runningOffers(offers, serverTime()));
  });
