import dayjs from 'dayjs';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import { withTimeout } from '../../../core/async/withTimeout';
import { isPlaystoreBuild } from '../../../core/config';
import { sportType } from '../../../core/leagues/leaguesParams';
import { hasBegun } from '../../../core/matches/matchPhase';
import { hasAgeAndState } from '../../../core/money/paidPlay';
import { sameId, type Id } from '../../../core/records/id';
import type { JoinedLeague } from '../../../core/records/league';
import type { LeagueInviteRecord } from '../../../core/records/social';
import { type RootState, store } from '../../../core/store';
import { getMatchRefusal } from '../../leagues/leaguescomponent/gates/joinRefusals';
import type { ChatHost } from '../room/chatHost';

/** In ms. The longest wait for the user's leagues before the match opens. */
const TIMEOUT = 2000;

export const isInviter = ({ data }: LeagueInviteRecord, userId: Id): boolean =>
  sameId(data?.invited_by, userId);

/** Undefined also if the user's leagues are not loaded. */
export const findJoinedLeague = (
  { leaguesReducer }: RootState,
  { data: { match_id: matchId = '', league_id: leagueId } = {} }: LeagueInviteRecord,
): JoinedLeague | undefined =>
  leaguesReducer.joinedLeaguesByMatchId[matchId]?.find(({ id }) => sameId(id, leagueId));

const loadingMatchIds = new Set<Id>();

/**
 * Loads the user's leagues of the match, so that the card does not offer to accept a challenge
 * twice. Only one request per match, since a chat may have many cards of it.
 */
export async function loadJoinedLeagues(
  content: LeagueInviteRecord,
  actions: Actions,
): Promise<void> {
  const matchId = content.data?.match_id;
  const { joinedLeaguesByMatchId: loadedMatches } = store.getState().leaguesReducer;
  if (
    matchId === undefined ||
    !canBeJoined(content) ||
    loadedMatches[matchId] ||
    loadingMatchIds.has(matchId)
  )
    return;
  loadingMatchIds.add(matchId);
  await actions.joinedLeaguesByMatchId(matchId);
  loadingMatchIds.delete(matchId);
}

export function getChallengeTitle(content: LeagueInviteRecord, isOwn: boolean, isLobby: boolean) {
  const { invites = 0, match_name: match } = content;
  if (!isLobby) return { text: isOwn ? 'You challenged in' : 'Can you beat me in', match };
  if (isOwn) return { text: 'You challenged in' };
  return invites > 1
    ? { count: `${invites - 1}+`, text: 'players challenged you in' }
    : { text: 'Can you beat me in' };
}

/** Returns undefined if the card shows a countdown instead. */
export function formatChallengeTime(content: LeagueInviteRecord, now: number): string | undefined {
  const { date, match_status: status, user_points: ownPoints, rival_points: rivalPoints } = content;
  if (date && dayjs(date).diff(now, 'day') > 0) return dayjs(date).format('DD-MMM hh:mm a');
  if (status === 'cancelled') return 'Expired';
  return hasBegun(status) && !(ownPoints && rivalPoints) ? 'Expired' : undefined;
}

export const canBeJoined = ({ match_status: status }: LeagueInviteRecord): boolean =>
  !hasBegun(status);

const getMatchParams = (content: LeagueInviteRecord) => ({
  sporttype: sportType(content.sport_id),
  matchId: content.data?.match_id,
  t1Name: content.t1_short_name,
  t2Name: content.t2_short_name,
  t1image: content.t1_image,
  t2image: content.t2_image,
  matchDate: content.date,
  sport_id: content.sport_id,
  matchStatus: content.match_status,
  matchType: content.match_type,
});

const getJoinedLeagues = ({ data }: LeagueInviteRecord): JoinedLeague[] | undefined =>
  store.getState().leaguesReducer.joinedLeaguesByMatchId[data?.match_id ?? ''];

/**
 * Opens the user's leagues of a match that has started, or the score if the user has joined none.
 */
export function openStartedMatch(content: LeagueInviteRecord, { navigation }: ChatHost): void {
  const activeTab = getJoinedLeagues(content)?.length === 0 ? 'fullscore' : 'joined';
  navigation.push('Leagues', { ...getMatchParams(content), fromChat: 'joined', activeTab });
}

/** Like `openStartedMatch`, but tells users who have not joined that it is too late. */
async function openOngoingMatch(content: LeagueInviteRecord, host: ChatHost): Promise<void> {
  const { navigation, actions } = host;
  const matchId = content.data?.match_id ?? '';
  if (!getJoinedLeagues(content))
    await withTimeout(actions.joinedLeaguesByMatchId(matchId), TIMEOUT);
  const isTooLate = getJoinedLeagues(content) && !findJoinedLeague(store.getState(), content);
  const refusal = isTooLate && getMatchRefusal(content.match_status);
  if (refusal && navigation.isFocused()) actions.showErrorMessage(refusal);
  openStartedMatch(content, host);
}

/** Opens the league if the user can accept the challenge, otherwise the joined leagues. */
export function openChallenge(content: LeagueInviteRecord, host: ChatHost): void {
  const { userReducer } = store.getState();
  const { navigation, openChallenge: openInLobby } = host;
  // Ignores the second tap of a double tap.
  if (!navigation.isFocused()) return;
  callAllEvents('chat_accept_challenge', host.userId);
  if (!isPlaystoreBuild && !hasAgeAndState(userReducer)) return navigation.navigate('QuickCheck');

  const { league_id } = content.data ?? {};
  const hasJoined =
    isInviter(content, host.userId) || !!findJoinedLeague(store.getState(), content);
  const isOngoing = content.match_status === 'ongoing';
  if (openInLobby && league_id !== undefined) {
    return openInLobby(hasJoined || isOngoing ? 'joined' : 'challenge', league_id);
  }
  if (isOngoing) return void openOngoingMatch(content, host);
  const match = getMatchParams(content);
  return navigation.push(
    'Leagues',
    hasJoined
      ? { ...match, fromChat: 'joined', invitedByMe: true, activeTab: 'joined' }
      : { ...match, league_id, fromChat: 'invite', fromComponent: 'chat', activeTab: 'leagues' },
  );
}

interface Outcome {
  isTie: boolean;
  text: string;
  /** Only in private chats, and not after a tie. */
  winner?: 'user' | 'rival';
}

/** Compares the points of both users in private chats, and lists the winners in all others. */
export function getChallengeOutcome(
  content: LeagueInviteRecord,
  { kind, userId, rival }: Pick<ChatHost, 'kind' | 'userId' | 'rival'>,
): Outcome {
  const match = `${content.t1_short_name ?? ''} vs ${content.t2_short_name ?? ''}`;
  if (kind !== 'private') {
    const winners = content.winners ?? [];
    const isUser = (winner: (typeof winners)[number]) => sameId(winner.user_id, userId);
    const names = [
      ...winners.filter(isUser).map(() => 'You'),
      ...winners.filter((winner) => !isUser(winner)).map(({ team_name }) => team_name ?? ''),
    ];
    const isTie = winners.length !== 1;
    return {
      isTie,
      text: isTie
        ? `${names.join(' ')} got same points in ${match}`.trim()
        : `${names[0]} won the challenge in ${match}`,
    };
  }
  const { user_points: ownPoints = 0, rival_points: rivalPoints = 0 } = content;
  if (ownPoints === rivalPoints)
    return { isTie: true, text: `You both got same points in ${match}` };
  const winner = ownPoints > rivalPoints ? 'user' : 'rival';
  const name = winner === 'user' ? 'You' : (rival?.teamName ?? '');
  return { isTie: false, winner, text: `${name} won the challenge in ${match}` };
}
