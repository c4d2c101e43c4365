import { getNftPageUrl } from '../../../core/getNftPageUrl';
import { leaguesParams } from '../../../core/leagues/leaguesParams';
import { sameId, type Id } from '../../../core/records/id';
import type { Match, MatchStatus } from '../../../core/records/match';
import type { OfferBanner } from '../../../core/records/user';
import { store } from '../../../core/store';
import { NavigationService } from '../../../shell/NavigationService';
import { addMoneyRouting } from '../../../ui/account/addMoneyRouting';

interface BannerContext {
  /** The match that "upcoming_match" banners open. */
  nextMatch?: Match;
  userId?: Id;
  /** True for the button in the offer's details, false for its tile. */
  fromCard?: boolean;
}

/** Opens the target of a banner. Some have none. */
export async function openBanner(banner: OfferBanner, context: BannerContext): Promise<void> {
  const { nextMatch, userId, fromCard } = context;
  const { type, navigation_url: url } = banner;

  if (type === 'video') return;
  if (type === 'deposit_bonus') {
    return addMoneyRouting(store.getState().userReducer.userData, banner.deposit_amount);
  }
  if (type === 'match') {
    return NavigationService.navigate('Leagues', {
      sporttype: 'cricket',
      matchId: banner.match_id,
      activeTab: banner.activeTab,
      sport_id: banner.sport_id ?? 1,
      matchStatus: getMatchStatus(banner.match_id),
    });
  }
  if (type === 'streaks' && !fromCard) return NavigationService.navigate('Streaks');
  if (!url) return;
  if (type !== 'custom') {
    if (fromCard) NavigationService.navigateByName(url);
    return;
  }
  if (url === 'upcoming_match') {
    if (nextMatch) NavigationService.navigate('Leagues', leaguesParams(nextMatch));
    return;
  }

  const params = {
    promotion_image_url: banner.promotion_image_url,
    promotion_image_route: banner.promotion_image_route,
    promotion_title: banner.promotion_title,
    promotion_nav_title: banner.promotion_nav_title,
    title: banner.title,
    webUrl: banner.webUrl,
    event_id: banner.event_id,
    from: '',
  };
  if (url !== 'NFTGlimmo') return NavigationService.navigateByName(url, params);
  if (userId === undefined) return;
  NavigationService.navigate('StaticWebView', {
    ...params,
    webUrl: await getNftPageUrl(userId),
    from: 'nftglimmo',
  });
}

function getMatchStatus(matchId: Id | undefined): MatchStatus | undefined {
  const { upcoming = [], live = [], past = [] } = store.getState().matchReducer.userLeagues;
  return [...upcoming, ...live, ...past].find(({ id }) => sameId(id, matchId))?.match_status;
}
