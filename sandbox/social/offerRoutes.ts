/*
 * Answers two read-only requests with deposit promotions: one fixed banner, and a list built from
 * `depositOffers`. Both require a user but don't depend on who it is.
 */
import type { DepositOffer } from '../../src/core/records/offers';
import type { ContestBanner } from '../../src/core/records/social';
import { requireUser } from '../http';
import type { RouteGroup } from '../sandbox';
import { day } from '../time';
import { depositOffers } from '../wallet/bonuses';

export const offerRoutes: RouteGroup = (app, sandbox) => {
  const social = '/user/social';
  // Computed for each request, so both kinds of offer end a week from now on the sandbox's clock,
  // however late they are asked for.
  const expiry = () => new Date(sandbox.world.now() + 7 * day).toISOString();

  app.get(`${social}/contest-banners`, (request): ContestBanner => {
    requireUser(request);
    return {
      id: 1,
      type: 'deposit_bonus',
      title: 'Lucky card',
      description: 'Add ₹200 and get a lucky card',
      expiry: expiry(),
      image_url: sandbox.world.file('strips/Add ₹200 and get a lucky card.svg'),
    };
  });

  app.get(`${social}/deposit-offers`, (request) => {
    requireUser(request);
    // Ids follow the position in `depositOffers`, so reordering that list renumbers the offers.
    const deposit_offers = depositOffers.map((offer: DepositOffer, index) => ({
      ...offer,
      id: index + 1,
      type: 'deposit_bonus',
      description: offer.deposit_bonus
        ? `Get ₹${offer.deposit_bonus} at once`
        : `Get a lucky card of up to ₹${offer.max_bonus}`,
      expiry: expiry(),
    }));
    return { offers: { deposit_offers } };
  });
};
