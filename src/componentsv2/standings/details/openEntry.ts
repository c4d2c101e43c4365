import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import { KABADDI, eventPrefix } from '../../../core/matches/sports';
import { profileParams } from '../../../core/profileParams';
import { sameId, type Id } from '../../../core/records/id';
import type { LeagueEntry } from '../../../core/records/league';
import type { MatchStatus } from '../../../core/records/match';
import type { Player } from '../../../core/records/squad';
import { store } from '../../../core/store';
import type { Navigation } from '../../../shell/NavigationService';
import { getSquadNumber } from './standings';

interface EntryContext {
  matchId: Id;
  sportId: Id;
  matchStatus?: MatchStatus;
  leagueId: Id;
  isMegaLeagueComparison?: boolean;
  actions: Pick<Actions, 'showErrorMessage'>;
  navigation: Pick<Navigation, 'navigate'>;
}

function openSquad(entry: LeagueEntry, { matchId, sportId, navigation }: EntryContext): void {
  const { squads = [], players = [] } =
    store.getState().leaguesReducer.squadsByMatchId[matchId] ?? {};
  const savedSquad = squads.find(({ id }) => sameId(id, entry.id));
  const knownPlayers = [...players, ...(savedSquad?.squad ?? [])];
  const findPlayer = (one?: Id | Player | null): Player | undefined => {
    if (typeof one === 'object') return one ?? undefined;
    return knownPlayers.find(({ id }) => sameId(id, one));
  };
  // Passes every param, since omitted ones would keep the values of the last preview.
  navigation.navigate('SquadPreview', {
    selectedPlayers: (entry.squad ?? []).flatMap((one) => findPlayer(one) ?? []),
    sportId,
    userData: entry,
    captainId: entry.captain,
    viceCaptainId: entry.vice_captain,
    squadName: getSquadNumber(entry),
    squadList: savedSquad,
    type: 'details',
    matchId,
    screen: 'SquadPreview',
    rsuperSub: Number(sportId) === KABADDI ? findPlayer(entry.super_sub_player) : undefined,
  });
}

/** Opens a squad of the standings. Before the start, the squads of other users are secret. */
export function openEntry(entry: LeagueEntry, context: EntryContext): void {
  const { matchId, sportId, matchStatus, leagueId, isMegaLeagueComparison } = context;
  const userId = store.getState().userReducer.userData.id;
  if (sameId(entry.user_id, userId)) return openSquad(entry, context);
  if (matchStatus === 'upcoming') {
    return context.actions.showErrorMessage({
      title: 'Not allowed',
      description: "You can see other people's squads once the match starts.",
      isSuccess: false,
    });
  }
  context.navigation.navigate('TeamComparison', {
    matchId,
    sport_id: sportId,
    matchStatus,
    leagueId,
    rivalInfo: entry,
    userId,
    isMegaLeagueComparison,
    squadName: getSquadNumber(entry),
  });
  callAllEvents(`${eventPrefix(sportId)}_team_compare`, userId);
}

export function openProfile(
  entry: LeagueEntry,
  { navigation }: Pick<EntryContext, 'navigation'>,
): void {
  const { user_id: friendId, user_profile_name: teamName, level: xp } = entry;
  const friend = { teamName, friendId, profilePicture: entry.profile_photo_small, xp };
  navigation.navigate('OtherUserProfile', profileParams(friendId, friend));
}
