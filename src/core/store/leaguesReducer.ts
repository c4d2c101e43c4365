import * as t from '../actionTypes';
import { getLeaguesOfCategory, sortIntoCategories } from '../leagues/leagueLists';
import { hasUsesLeft } from '../leagues/promoCodes';
import { orderBy, orZero, toNumber } from '../lists';
import { isLineupCorrect, sortLineupFirst } from '../matches/lineups';
import { normalizeMatch } from '../matches/normalizeMatch';
import {
  buildCricketBreakdown,
  buildFootballBreakdown,
  buildKabaddiBreakdown,
} from '../matches/pointsBreakdown';
import { sameId, type Id } from '../records/id';
import type { JoinedLeague, LeagueEntry } from '../records/league';
import type { Match, MatchData } from '../records/match';
import type { PromoCodeEntry } from '../records/offers';
import type { Action } from './actions';
import type { LeaguesAction, StandingsPage } from './leaguesActions';
import { initialState, type LeaguesState, type MatchState } from './leaguesState';
import { reuseEqualParts } from './reuseEqualParts';

export type { LeaguesAction, LeaguesState };

/** The action with a response, not the one for a failed request. */
type Loaded<Type extends LeaguesAction['type']> = Extract<
  LeaguesAction,
  { type: Type; unableToFetch?: false }
>;

/** Returns undefined if there is no such item. */
function replaceById<Item extends { id?: Id }>(
  list: readonly Item[] | undefined,
  id: Id | undefined,
  replace: (item: Item) => Item,
): Item[] | undefined {
  const found = list?.find((item) => sameId(item.id, id));
  return found && list?.map((item) => (item === found ? replace(item) : item));
}

function updateMatch(state: LeaguesState, matchId: Id, changes: Partial<MatchState>): LeaguesState {
  const fields = Object.keys(changes) as (keyof MatchState)[];
  const changed = fields.map((field) => [field, { ...state[field], [matchId]: changes[field] }]);
  return { ...state, ...Object.fromEntries(changed) };
}

/** Like `updateMatch`, but also stores `matchId` as the match that was updated last. */
const storeResponse = (
  state: LeaguesState,
  matchId: Id,
  changes: Partial<MatchState>,
): LeaguesState => ({ ...updateMatch(state, matchId, changes), matchId });

/** Keeps the live score if the response has none. */
function mergeMatch({ matchData }: LeaguesState, matchId: Id, response?: Match | null): MatchData {
  const mergedMatch = normalizeMatch(response);
  return {
    ...mergedMatch,
    matchDetails: mergedMatch.matchDetails ?? matchData[matchId]?.matchDetails,
  };
}

function withLeagues(
  state: LeaguesState,
  { matchId, leagueType, leaguesData }: Loaded<typeof t.LEAGUES_BY_MATCH_ID>,
): LeaguesState {
  const { leagues, private_leagues, league_types = [], match } = leaguesData;
  const matchData = mergeMatch(state, matchId, match);
  if (!leagueType) {
    return storeResponse(state, matchId, {
      matchData,
      leaguesByMatchId: sortIntoCategories(leagues),
      privateLeaguesByMatchId: private_leagues,
      leagueTypeAvailable: league_types,
    });
  }
  if (leagueType === 'rival_leagues' && private_leagues) {
    return storeResponse(state, matchId, { matchData, privateLeaguesByMatchId: private_leagues });
  }
  const lists = {
    ...state.leaguesByMatchId[matchId],
    [leagueType]: getLeaguesOfCategory(leagueType, leagues),
  };
  return storeResponse(state, matchId, { matchData, leaguesByMatchId: lists });
}

/** Updates a single league. If it is not in its list, it is added only to "winner_takes_all". */
function withLeague(
  state: LeaguesState,
  { matchId, leagueId, leagueType, leagueData }: Loaded<typeof t.INDIVIDUAL_LEAGUES_BY_ID>,
): LeaguesState {
  const lists = matchId ? state.leaguesByMatchId[matchId] : undefined;
  if (!matchId || !leagueType || !leagueData || !lists) return state;
  const current = lists[leagueType] ?? [];
  const leagues =
    replaceById(current, leagueId, () => leagueData) ??
    (leagueType === 'winner_takes_all' ? [...current, leagueData] : undefined);
  if (!leagues) return state;
  return updateMatch(state, matchId, { leaguesByMatchId: { ...lists, [leagueType]: leagues } });
}

/** Keeps the loaded standings, since lists of leagues don't contain them. */
const keepStandings = (league: JoinedLeague, current?: JoinedLeague): JoinedLeague =>
  league.leaderboard || !current?.leaderboard
    ? league
    : { ...league, leaderboard: current.leaderboard };

function withJoinedLeagues(
  state: LeaguesState,
  { matchId, leaguesData }: Loaded<typeof t.JOINED_LEAGUES_BY_MATCH_ID>,
): LeaguesState {
  const {
    leagues = [],
    match,
    mega_league_comparison,
    mega_league_winner,
    team_voting,
  } = leaguesData;
  const current = state.joinedLeaguesByMatchId[matchId];
  const isOutdated = leagues.length === 0 && state.isLeagueAwaited[matchId];
  const mergedMatch = mergeMatch(state, matchId, match);
  const joinedLeagues = leagues.map((league) =>
    keepStandings(
      league,
      current?.find(({ id }) => sameId(id, league.id)),
    ),
  );
  const next = storeResponse(state, matchId, {
    matchData: mergedMatch,
    joinedMatchData: mergedMatch,
    joinedLeaguesByMatchId: isOutdated ? current : joinedLeagues,
    megaLeagueComparison: mega_league_comparison,
    megaLeagueWinner: mega_league_winner,
    teamVoting: team_voting,
    question: match?.question,
  });
  return { ...next, maxAllowedSquads: leaguesData.max_squad_limit || state.maxAllowedSquads };
}

function withPlayers(
  state: LeaguesState,
  { matchId, playerData }: Loaded<typeof t.PLAYERS_BY_MATCH_ID>,
): LeaguesState {
  const current = state.squadsByMatchId[matchId];
  const next = storeResponse(state, matchId, {
    squadsByMatchId: { ...current, players: sortLineupFirst(playerData) },
  });
  return { ...next, correctLineUpSelected: isLineupCorrect(current?.squads, playerData) };
}

/** `combine` merges the new page into the loaded rows. */
function withStandings(
  state: LeaguesState,
  { matchId, leagueId, leagueData, userData }: StandingsPage,
  combine: (current: readonly LeagueEntry[], page: LeagueEntry[]) => LeagueEntry[],
): LeaguesState {
  const leagues = replaceById(state.joinedLeaguesByMatchId[matchId], leagueId, (league) => ({
    ...league,
    leaderboard: combine(league.leaderboard ?? [], leagueData),
  }));
  const changes = leagues && { joinedLeaguesByMatchId: leagues };
  return { ...storeResponse(state, matchId, changes ?? {}), userData: userData ?? {} };
}

/**
 * Replaces all rows from the page on, and keeps those above it until they are reloaded. If a squad
 * has moved from above into the page, its old row stays without an id, so that ids are unique.
 */
function replaceFromPage(
  current: readonly LeagueEntry[],
  page: LeagueEntry[],
  offset = 0,
): LeagueEntry[] {
  if (offset === 0) return page;
  const pageIds = new Set(page.map(({ id }) => id));
  const rowsAbove = current.slice(0, offset);
  return [
    ...rowsAbove.map((entry) => (pageIds.has(entry.id) ? { ...entry, id: undefined } : entry)),
    ...page,
  ];
}

/** Leaves out squads of earlier pages: they have fallen in rank since those were loaded. */
function appendPage(current: readonly LeagueEntry[], page: LeagueEntry[]): LeagueEntry[] {
  // Built from the page, since it has 50 rows and the loaded list may have thousands.
  const pageIds = new Set(page.map(({ id }) => id));
  const duplicates = current.filter(({ id }) => id !== undefined && pageIds.has(id));
  return [...current, ...page.filter(({ id }) => !duplicates.some((entry) => entry.id === id))];
}

function withMegaLeagueStandings(
  state: LeaguesState,
  { matchId, leagueData }: Loaded<typeof t.MEGA_LEAGUE_LEADER_BOARD>,
): LeaguesState {
  const comparison = state.megaLeagueComparison[matchId];
  if (!comparison) return state;
  const mega_league = { ...comparison.mega_league, leaderboard: leagueData };
  return storeResponse(state, matchId, {
    megaLeagueComparison: { ...comparison, mega_league },
  });
}

/** Selects the first period of each leaderboard. After a failed request, there are none. */
function withLeaderboards(
  state: LeaguesState,
  { leaderboardList, leaderboardTypes }: Partial<Loaded<typeof t.NEW_LEADERBOARD_LIST>>,
): LeaguesState {
  const types = (leaderboardList && leaderboardTypes) ?? [];
  return {
    ...state,
    newLeaderboardList: leaderboardList,
    leaderboardTypes,
    leaderboardIds: Object.fromEntries(
      types.map(({ type = '' }) => [type, leaderboardList?.[type]?.[0]?.id]),
    ),
  };
}

function withPeriod(
  state: LeaguesState,
  { l_type, l_id, leaderboardData }: Loaded<typeof t.LEADERBOARD_DATA_BY_ID>,
): LeaguesState {
  const current = state.newLeaderboardList?.[l_type];
  if (!current) return state;
  const periods =
    replaceById(current, l_id, (period) => ({ ...period, leaderboardData })) ?? current;
  return {
    ...state,
    newLeaderboardList: { ...state.newLeaderboardList, [l_type]: periods },
    leaderboardIds: { ...state.leaderboardIds, [l_type]: l_id },
  };
}

function withLeagueToJoin(
  state: LeaguesState,
  { leagueData }: Loaded<typeof t.GET_JOIN_LEAGUE_DETAILS>,
): LeaguesState {
  const { id, match_id } = leagueData;
  if (!id || !match_id) return state;
  const leagues = { ...state.joinLeagueDetailsByMatchId[match_id], [id]: leagueData };
  return updateMatch(state, match_id, { joinLeagueDetailsByMatchId: leagues });
}

/** Counts one more use of a promo code, everywhere in the state. */
function withCodeUsed(state: LeaguesState, id: Id): LeaguesState {
  const countUse = (code: PromoCodeEntry) =>
    sameId(code.id, id) ? { ...code, redeemed_count: orZero(code.redeemed_count) + 1 } : code;
  const applied = countUse(state.appliedPromoCode);
  return {
    ...state,
    appliedPromoCode: hasUsesLeft(applied) ? applied : {},
    promoCodes: state.promoCodes?.map(countUse),
    promocodeForLeague: state.promocodeForLeague.map(countUse),
  };
}

type FailedAction = Extract<Action, { unableToFetch: true }>;

const isFailure = (action: Action): action is FailedAction =>
  'unableToFetch' in action && action.unableToFetch === true;

/** Most failed requests change nothing: what was loaded before stays. */
function withFailure(state: LeaguesState, { type }: FailedAction): LeaguesState {
  switch (type) {
    case t.NEW_LEADERBOARD_LIST:
      return withLeaderboards(state, {});
    case t.COMPARISON_SQUAD:
      return { ...state, rivalSquad: undefined, userSquad: [], rivalInfo: undefined };
    case t.GET_PROMO_CODES:
      return { ...state, havePromoCodesFailed: true };
    default:
      return state;
  }
}

/** Stores responses about one match. Without its id, they change nothing. */
function withMatchResponse(
  state: LeaguesState,
  action: Exclude<Action, FailedAction>,
): LeaguesState {
  if (!('matchId' in action) || !action.matchId) return state;
  switch (action.type) {
    case t.MATCH_DATA_BY_MATCH_ID: {
      const { matchId } = action;
      const matchData = mergeMatch(state, matchId, action.matchData);
      return storeResponse(state, matchId, { matchData });
    }
    case t.LEAGUES_BY_MATCH_ID:
      return withLeagues(state, action);
    case t.JOINED_LEAGUES_BY_MATCH_ID:
      return withJoinedLeagues(state, action);
    case t.GET_LIVE_SCORE: {
      const { matchId, score } = action;
      const matchData = { ...state.matchData[matchId], matchDetails: score };
      return storeResponse(state, matchId, { matchData });
    }
    case t.PLAYERS_BY_MATCH_ID:
      return withPlayers(state, action);
    case t.GET_MY_SQUADS_BY_MATCH_ID: {
      const { matchId, squadsData } = action;
      const current = state.squadsByMatchId[matchId];
      const areSquadsStale = !squadsData;
      // After the user has saved a first squad, an empty list must not mean "no squads".
      const squads = squadsData ?? (current?.squads?.length ? current.squads : undefined);
      return storeResponse(state, matchId, {
        squadsByMatchId: { ...current, squads, areSquadsStale },
      });
    }
    case t.GET_INVITED_LEAGUES:
      return updateMatch(state, action.matchId, { invitedLeagues: action.rivalLeagues });
    case t.SQUADS_BY_LEAGUE_ID:
      return withStandings(state, action, (current, page) =>
        replaceFromPage(current, page, action.offset),
      );
    case t.ADD_TO_SQUADS_BY_LEAGUE_ID:
      return withStandings(state, action, appendPage);
    default:
      return state;
  }
}

function reduce(state: LeaguesState, action: Action): LeaguesState {
  if (isFailure(action)) return withFailure(state, action);
  switch (action.type) {
    case t.LOGOUT:
      return initialState;

    case t.INDIVIDUAL_LEAGUES_BY_ID:
      return withLeague(state, action);
    case t.AWAIT_JOINED_LEAGUE: {
      const { matchId, isAwaited } = action;
      const current = state.joinedLeaguesByMatchId[matchId];
      return updateMatch(state, matchId, {
        isLeagueAwaited: isAwaited,
        joinedLeaguesByMatchId: current?.length ? current : undefined,
      });
    }
    case t.GET_JOIN_LEAGUE_DETAILS:
      return withLeagueToJoin(state, action);

    case t.MEGA_LEAGUE_LEADER_BOARD:
      return withMegaLeagueStandings(state, action);
    case t.NEW_LEADERBOARD_LIST:
      return withLeaderboards(state, action);
    case t.LEADERBOARD_DATA_BY_ID:
      return withPeriod(state, action);
    case t.COMPARISON_SQUAD: {
      const { rivalSquad, userSquad = [], rivalInfo } = action;
      const bestFirst = orderBy(userSquad, (squad) => toNumber(squad.total_points), true);
      return { ...state, rivalSquad, userSquad: bestFirst, rivalInfo };
    }

    case t.MATCH_PLAYER_POINTS_BREAKDOWN:
      return {
        ...state,
        breakDownMatchId: action.matchId,
        matchPlayerBreakDown: buildCricketBreakdown(action.matchPlayerBreakDown),
      };
    case t.FOOTBALL_MATCH_PLAYER_POINTS_BREAKDOWN:
      return {
        ...state,
        breakDownMatchId: action.matchId,
        footballMatchPlayerBreakDown: buildFootballBreakdown(action.footballMatchPlayerBreakDown),
      };
    case t.KB_MATCH_PLAYER_POINTS_BREAKDOWN:
      return {
        ...state,
        breakDownMatchId: action.matchId,
        kabaddiMatchPlayerBreakDown: buildKabaddiBreakdown(action.kabaddiMatchPlayerBreakDown),
        kabaddiMatchPlayerBreakDownRaw: action.kabaddiMatchPlayerBreakDownRaw,
      };
    case t.PLAYER_STATS:
      return { ...state, playerStats: action.playerStats, playerStatsMatchId: action.matchId };

    case t.GET_PROMO_CODES:
      return { ...state, promoCodes: action.promoCodes, havePromoCodesFailed: false };
    case t.PROMO_CODE_USED:
      return withCodeUsed(state, action.id);
    case t.CHECK_PROMO_AVAILABILITY:
      return { ...state, appliedPromoCode: action.appliedPromoCode };
    case t.REMOVE_APPLIED_PROMO_CODE:
      return {
        ...state,
        appliedPromoCode: {},
        promoCodes: undefined,
        havePromoCodesFailed: false,
      };
    case t.CHANGE_PROMO_CODE_ANIMATION_VISIBILITY:
      return { ...state, promoCodeAnimationVisible: action.visibility };
    case t.PROMOCODE_FOR_LEAGUE:
      return { ...state, promocodeForLeague: action.promoCode };
    case t.UPDATE_PROMO_LIKE_DISLIKE:
      return { ...state, promocodeForLeague: action.payload.promocodeForLeague };

    case t.GET_TEAM_VOTE:
      return { ...state, teamVoteCount: action.count ?? {} };
    case t.GET_PRIVATE_LEAGUE_BREAKUP:
      return { ...state, getPrivateLeagueBreakup: action.getPrivateLeagueBreakup };
    case t.UNREAD_ARTICLES_COUNT:
      return { ...state, unreadArticles: action.unreadArticles };
    case t.SHOW_JOIN:
      return { ...state, showJoin: action.showJoin };
    case t.SET_JOIN_LEAGUE_LOADING:
      return { ...state, joinLeagueLoading: action.payload.value };
    case 'SHOW_LEAGUE_CARD_OFFER_TOOLTIP':
      return { ...state, showLeagueCardOfferTooltip: action.payload.value };

    case t.TOGGLE_LEAGUE_INFO_MODAL: {
      const { status: show, league, screen, from } = action;
      return { ...state, leagueInfoModal: { show, league, screen, from } };
    }
    case t.TOGGLE_BONUS_INFO_MODAL:
      return { ...state, bonusInfoModal: { show: action.status, league: action.league } };
    case t.TOGGLE_SQUAD_INFO_MODAL: {
      const { status: show, squad, screen, teamName } = action;
      const { league } = state.squadInfoModal;
      return { ...state, squadInfoModal: { league, show, squad, screen, teamName } };
    }
    case t.TOGGLE_GIFFY_MODAL: {
      const { status: show, messageDetails } = action;
      return { ...state, giphyModal: { show, messageDetails } };
    }

    default:
      return withMatchResponse(state, action);
  }
}

/** Matches are polled. A response without changes keeps the same state, so nothing re-renders. */
export const leaguesReducer = (state: LeaguesState = initialState, action: Action): LeaguesState =>
  reuseEqualParts(state, reduce(state, action));
