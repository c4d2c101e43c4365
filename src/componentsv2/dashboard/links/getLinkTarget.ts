import { getQueryValueFromString } from '../../../core/queryValue';
import { webPageRoute } from '../../../core/webSite';
import type { RouteParams } from '../../../shell/NavigationService';

export type LinkTarget =
  | { leagueCode: string }
  | { screen: string; params?: RouteParams }
  /** The leagues of a match, which must be loaded, too. */
  | { matchId: string; sportId?: string }
  | { survey: string }
  /** The link is from another user's post. */
  | { referral: string; post: string }
  | 'nftPage'
  | 'nothing'
  /** Not one of these links. The navigator may still know it. */
  | 'unknown';

/** By the third segment of the path. */
const targetsByPath = new Map<string | undefined, LinkTarget>([
  ['profile', { screen: 'MyProfile' }],
  ['profile?sporttype=cricket', { screen: 'MyProfile' }],
  ['wallet', { screen: 'Wallet' }],
  ['dailycheckin', { screen: 'DailyCheckIn' }],
  ['others', { screen: 'Others' }],
  ['leaderboard', { screen: 'Leaderboard' }],
  ['cricketpointsystem', webPageRoute('Cricket Points System', 'cricket-point-system')],
  ['footballpointsystem', webPageRoute('Football Points System', 'football-point-system')],
  ['NFTGlimmo', 'nftPage'],
  ['withdraw', { screen: 'Withdraw' }],
  ['streaks', { screen: 'Streaks' }],
  ['ipl-leaderboard', { screen: 'IPLLeaderboard', params: { event_id: 350 } }],
  ['offers', 'nothing'],
]);

/** Returns the text after `name`, up to the next "&". */
const getTextAfter = (name: string, link: string): string | undefined =>
  link.split(name).slice(1).join(name).split('&')[0];

/** Parses an id. The query or hash of the link may follow it. */
const parseId = (segment = ''): string | undefined => /^(\d+)(?:[?#]|$)/.exec(segment)?.[1];

/** Parses "…/<match>/SuperStar/<sport>". With "SuperStar_key", the link opens the academy. */
function getLeagueTarget(segments: readonly string[]): LinkTarget | undefined {
  const [, , , match, kind = '', sport] = segments;
  const isSuperStar = kind.includes('SuperStar');
  if (!isSuperStar && kind !== 'bossleague') return undefined;

  const [matchId, sportId] = [parseId(match), parseId(sport)];
  if (matchId === undefined) return 'unknown';
  if (isSuperStar && !kind.includes('key')) return { matchId, sportId };
  const activeTab = isSuperStar ? 'academy' : 'bossleague';
  return {
    screen: 'Leagues',
    params: { sporttype: 'cricket', matchId, activeTab, sport_id: sportId },
  };
}

/** Returns what a link from outside the app opens. */
export function getLinkTarget(url: string): LinkTarget {
  const link = url.split('://').at(-1) ?? '';
  if (link.includes('c=')) return { leagueCode: getTextAfter('c=', link) ?? '' };
  if (getTextAfter('token=', link)) return 'nothing';

  const segments = link.split('/');
  const league = getLeagueTarget(segments);
  if (league) return league;
  if (segments[3] === 'cricket' && segments[4] === 'matches') return { screen: 'MatchesList' };
  const target = targetsByPath.get(segments[3]);
  if (target) return target;

  if (segments.includes('survey')) {
    const survey = parseId(segments[2]);
    return survey ? { survey } : 'unknown';
  }
  const [referral, post] = ['ref', 'post'].map((name) => getQueryValueFromString(name, url));
  return referral && post ? { referral, post } : 'unknown';
}
