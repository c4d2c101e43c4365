/*
 * Turns the kind and value of a feed post into one navigation step. Most kinds act at once, but
 * line-up and toss posts wait for the user's squads before they choose a target. Unknown kinds do
 * nothing.
 */
import type { Id } from '../../../../core/records/id';
import type { MatchStatus } from '../../../../core/records/match';
import { type Navigation, NavigationService } from '../../../../shell/NavigationService';

interface FeedContext {
  matchId: Id;
  sportId: Id;
  matchStatus?: MatchStatus;
  navigation: Pick<Navigation, 'navigate'>;
  showSquads: () => void;
  /** Calls `decide` when the user's squads are loaded. */
  whenSquadsLoaded: (decide: (squads: number) => void) => Promise<void>;
}

/** Opens what a post in the lobby's feed is about. Some posts have no target. */
export function openFeedItem(kind: string, value: string, context: FeedContext): void {
  const { matchId, sportId, matchStatus, navigation, showSquads, whenSquadsLoaded } = context;
  switch (kind) {
    case 'offers':
      return navigation.navigate('Wallet');
    case 'playing_xi':
    case 'toss': {
      // Does nothing once the match is no longer upcoming, or while its status is unknown.
      if (matchStatus !== 'upcoming') return;
      void whenSquadsLoaded((squads) => {
        if (squads > 0) showSquads();
        else navigation.navigate('PickSquad', { matchId, sportId });
      });
      return;
    }
    case 'url': {
      const [webUrl = '', title] = value.split('$$');
      if (/^https?:/i.test(webUrl)) navigation.navigate('StaticWebView', { title, webUrl });
      return;
    }
    case 'navigation':
      return NavigationService.navigateByName(value);
    default:
  }
}
