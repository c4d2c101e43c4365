import { getQueryValueFromString } from '../../../core/queryValue';
import { webPageRoute } from '../../../core/webSite';
import type { RouteParams } from '../../../shell/NavigationService';

export type LinkTarget =
  /** The league behind an invite code. */
  | { leagueCode: string }
  | { screen: string; params?: RouteParams }
  /** The leagues of a match, which are to be loaded as well. */
  | { matchId: string; sportId?: string }
  | { survey: string }
  /** A friend's post has brought the user. */
  | { referral: string; post: string }
  | 'nftPage'
  | 'nothing'
  /** The link says nothing of the app's own. */
  | 'unknown';

/** By the third part of the link's path. */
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

/** What follows a name in the link, up to the next "&". */
const getTextAfter = (name: string, link: string): string | undefined =>
  link.split(name).slice(1).join(name).split('&')[0];

/** An id as a part of the path holds it, maybe with the link's query behind it. */
const parseId = (segment = ''): string | undefined => /^(\d+)(?:[?#]|$)/.exec(segment)?.[1];

/** A league of a match: "…/<match>/SuperStar/<sport>", with "SuperStar_key" for its academy. */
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

/** What a link from outside leads to, by its text alone. */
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
