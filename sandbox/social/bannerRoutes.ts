/*
 * Builds the banners and the web game for the social screen. Everything is put together anew on
 * each request, because the match banner depends on which matches are open at that moment. The
 * route then numbers the banners by their position and gives them all the same expiry. The user
 * has to be signed in but has no influence on the content.
 */
import type { OfferBanner, WebGame } from '../../src/core/records/user';
import type { TileSubject } from '../files/tiles';
import { requireUser } from '../http';
import type { RouteGroup } from '../sandbox';
import { day } from '../time';

/** Contains one banner of each type that the app supports. */
export const bannerRoutes: RouteGroup = (app, sandbox) => {
  // The text on a tile is also its file name: `tile('cup', 'Mega league is open')` asks for
  // `tiles/cup/Mega league is open.svg`. A new wording therefore needs no other change here.
  const tile = (subject: TileSubject, text: string) =>
    sandbox.world.file(`tiles/${subject}/${text}.svg`);

  const banners = (): OfferBanner[] => {
    // Takes the first match that fits in the order of the list, which is not sorted here by start
    // time. Only cricket fits, in line with the fixed `sport_id` of the match banner.
    const match = sandbox.world.matches.matches.find(
      ({ isUpcoming, isClosed, sport }) => isUpcoming && !isClosed && sport === 'cricket',
    );
    // Without a fitting match, the empty object keeps the destructuring from throwing, and
    // `match_id` below stays undefined.
    const { t1_short_name: home, t2_short_name: away } = match?.record ?? {};
    // The order decides the ids: the lucky card gets 1, the match 2 and the wallet banner 10. A
    // banner inserted in between shifts the ids of all that follow. Amounts are repeated in the
    // texts, so `deposit_amount` 200 has to change together with the tile and the description that
    // say ₹200.
    return [
      {
        type: 'deposit_bonus',
        title: 'Lucky card',
        image_url: tile('card', 'Add ₹200, get a lucky card'),
        description: 'Add ₹200 and get a lucky card',
        deposit_amount: 200,
      },
      {
        type: 'match',
        title: 'Mega league',
        image_url: tile('cup', 'Mega league is open'),
        description: `${home} vs ${away}: the mega league is open`,
        match_id: match?.id,
        sport_id: 1,
        activeTab: 'leagues',
      },
      {
        type: 'video',
        title: 'Watch and learn',
        description: 'How to pick a captain',
        is_video: 1,
        repeat: true,
        video_url: sandbox.world.file('videos/captain.webm'),
      },
      {
        type: 'streaks',
        title: 'Season missions',
        image_url: tile('flag', 'New season, new missions'),
        description: 'New season, new missions',
      },
      {
        type: 'custom',
        title: 'Next match',
        image_url: tile('flag', 'Pick a squad for the next match'),
        description: 'Pick a squad for the next match',
        navigation_url: 'upcoming_match',
      },
      {
        type: 'custom',
        title: 'Glimmo tokens',
        image_url: tile('card', 'Collect a token of your team'),
        description: 'Collect a token of your team',
        navigation_url: 'NFTGlimmo',
        promotion_nav_title: 'Glimmo tokens',
      },
      {
        type: 'custom',
        title: 'Invite friends',
        image_url: tile('smile', 'Friends bring up to ₹100 each'),
        description: 'Friends bring up to ₹100 each',
        navigation_url: 'InviteFriends',
      },
      {
        type: 'custom',
        title: 'Withdrawal',
        image_url: tile('card', 'Questions about withdrawals?'),
        description: 'Questions about withdrawals?',
        navigation_url: 'ContactMatches',
      },
      {
        type: 'custom',
        title: 'Share and earn',
        image_url: tile('smile', 'Share memes, earn Glimmo'),
        description: 'Share memes and earn Glimmo',
        navigation_url: 'ShareEarnPerqs',
        extra_data: {
          image: tile('smile', 'Share and earn'),
          instruction_title: 'Share and earn',
          instructions: ['Pick a meme.', 'Share it with friends.', 'Earn Glimmo when they join.'],
          buttonText: 'Start sharing',
        },
      },
      {
        type: 'deposit_bonus',
        title: 'For the wallet',
        image_url: tile('card', 'Add ₹1,000 for a larger card'),
        description: 'Add ₹1,000 for a larger card',
        deposit_amount: 1000,
        disableInDashboard: true,
      },
    ];
  };

  const games = (): WebGame[] => [
    {
      headerTitle: 'Head Ball',
      web_url: sandbox.world.file('dailycheckin/game/headball/index.html'),
      image_url: tile('game', 'Head Ball'),
    },
  ];

  app.get('/user/social/banners', (request) => {
    requireUser(request);
    // Counted from the world's clock at the time of the request, so each new answer moves the
    // expiry on to seven days ahead.
    const expiry = new Date(sandbox.world.now() + 7 * day).toISOString();
    return {
      offers: {
        banners: banners().map((banner, index) => ({
          ...banner,
          id: index + 1,
          expiry,
        })),
      },
      games: games(),
      zvt_banner_enabled: true,
    };
  });
};
