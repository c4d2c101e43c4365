import type { DepositOffer } from '../../src/core/records/offers';
import type { ContestBanner } from '../../src/core/records/social';
import type { OfferBanner, WebGame } from '../../src/core/records/user';
import { signedIn } from '../http';
import type { Area } from '../sandbox';
import { day } from '../time';

/** Deposits, and the most that their lucky card can hold. */
const luckyCards: readonly (DepositOffer & { max_bonus: number })[] = [
  { deposit_amount: 200, max_bonus: 20 },
  { deposit_amount: 500, max_bonus: 50 },
  { deposit_amount_min: 1000, deposit_amount_max: 5000, max_bonus: 100 },
];

/** What the operator advertises. */
export const offerRoutes: Area = (app, sandbox) => {
  const social = '/user/social';
  const expiry = () => new Date(sandbox.world.startsAt + 7 * day).toISOString();
  const picture = (text: string) => sandbox.world.file(`banners/${text}.svg`);

  app.get(`${social}/banners`, (request) => {
    signedIn(request);
    const match = sandbox.world.matches.matches.find(
      ({ isUpcoming, sport }) => isUpcoming && sport === 'cricket',
    );
    const banners: OfferBanner[] = [
      {
        type: 'deposit_bonus',
        title: 'Lucky card',
        description: 'Add ₹200 and get a lucky card',
        deposit_amount: 200,
      },
      ...(match
        ? [
            {
              type: 'match',
              title: 'Mega league',
              description: `${match.record.t1_short_name} vs ${match.record.t2_short_name}: the mega league is open`,
              match_id: match.id,
              sport_id: 1,
              activeTab: 'leagues',
            },
          ]
        : []),
      { type: 'streaks', title: 'Season missions', description: 'New season, new missions' },
      {
        type: 'custom',
        title: 'Share and earn',
        description: 'Share memes and earn Glimmo',
        navigation_url: 'ShareEarnPerqs',
        extra_data: {
          image: picture('Share and earn'),
          instruction_title: 'Share and earn',
          instructions: ['Pick a meme.', 'Share it with friends.', 'Earn Glimmo when they join.'],
          buttonText: 'Start sharing',
        },
      },
    ];
    const games: WebGame[] = [
      {
        headerTitle: 'Head Ball',
        web_url: sandbox.world.file('dailycheckin/game/headball/index.html'),
        image_url: sandbox.world.file('games/headball.png'),
      },
    ];
    return {
      offers: {
        banners: banners.map((banner, at) => ({
          ...banner,
          id: at + 1,
          expiry: expiry(),
          image_url: picture(banner.description ?? ''),
        })),
      },
      games,
      zvt_banner_enabled: true,
    };
  });

  app.get(`${social}/contest-banners`, (request): ContestBanner => {
    signedIn(request);
    return {
      id: 1,
      type: 'deposit_bonus',
      title: 'Lucky card',
      description: 'Add ₹200 and get a lucky card',
      expiry: expiry(),
      image_url: picture('Add ₹200 and get a lucky card'),
    };
  });

  app.get(`${social}/deposit-offers`, (request) => {
    signedIn(request);
    const deposit_offers = luckyCards.map((offer, at) => ({
      ...offer,
      id: at + 1,
      type: 'deposit_bonus',
      description: `Get a lucky card of up to ₹${offer.max_bonus}`,
      min_bonus: 0,
      expiry: expiry(),
    }));
    return { offers: { deposit_offers } };
  });
};
