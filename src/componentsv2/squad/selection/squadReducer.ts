import { sameId, type Id } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import { getPickObstacle, type PickObstacle, type Selection } from '../rules/canPickPlayer';
import { getSuperSubObstacle } from '../rules/getSuperSubObstacle';
import {
  getAllPicks,
  noPicks,
  type Picks,
  fillMissingLists,
  type SelectedPlayer,
} from '../rules/picks';
import type { PickSquadParams } from '../rules/pickSquadParams';
import { roundCredits } from '../rules/roundCredits';
import type { PickList, SportRules, SquadRole } from '../rules/sportRules';
import { countTeamPicks, getTeamKey } from '../rules/teams';

/** Shown for a moment after a tap. A `PickList` is a role that is full or needs more players. */
export type Hint = Exclude<PickObstacle, 'role'> | PickList;

export interface SquadState extends Selection {
  rules: SportRules;
  captain?: Id;
  viceCaptain?: Id;
  selectedSuperSub?: Player;
  isPreview: boolean;
  captainState: boolean;
  alert?: 'reset' | 'unsaved';
  hints: readonly Hint[];
  /** Edits only: the players of the saved squad. The edit has unsaved changes if they differ. */
  savedPlayers?: readonly SelectedPlayer[];
  /** The picks when the squad was last saved from this screen. */
  lastSavedPicks?: Picks;
}

export type SquadAction =
  | { type: 'tapPlayer'; player: Player }
  /** For picked players who have left the match. */
  | { type: 'removePlayers'; players: readonly SelectedPlayer[] }
  /** The player loses any other role. Without `player`, the role becomes vacant. */
  | { type: 'setRole'; role: 'captain' | 'viceCaptain' | 'superSub'; player?: Player }
  | { type: 'setPreview'; isPreview: boolean }
  /** With `keepsPreview`, "back" returns to the preview in an edit. */
  | { type: 'chooseCaptain'; keepsPreview?: boolean }
  | { type: 'back' }
  | { type: 'confirmReset' }
  | { type: 'closeAlert' }
  | { type: 'clear' }
  | { type: 'saved' }
  | { type: 'endHints'; hints: readonly Hint[] }
  /** Sent when the match is loaded late and has other rules. */
  | { type: 'setRules'; rules: SportRules };

const createEmptySquad = (rules: SportRules) => ({
  picks: noPicks,
  teams: {},
  creditsLeft: rules.budget,
  captain: undefined,
  viceCaptain: undefined,
  selectedSuperSub: undefined,
});

export function createSquadState(params: Partial<PickSquadParams>, rules: SportRules): SquadState {
  const { creditsLeft = -1 } = params;
  return {
    ...createEmptySquad(rules),
    rules,
    picks: fillMissingLists(params),
    teams: params.teams ?? {},
    creditsLeft: creditsLeft < 0 ? rules.budget : creditsLeft,
    captain: params.captain,
    viceCaptain: params.viceCaptain,
    selectedSuperSub: params.superSub,
    isPreview: false,
    captainState: false,
    hints: [],
    savedPlayers: params.isEdit ? getAllPicks(params) : undefined,
  };
}

export const isPicked = ({ picks }: Pick<Selection, 'picks'>, { id }: Player): boolean =>
  Object.values(picks).some((list) => list.some((picked) => sameId(picked.id, id)));

const copyPlayer = (player: Player): SelectedPlayer => ({
  id: player.id,
  team_id: player.team_id,
  team_short_name: player.team_short_name,
  name: player.name,
  picked_by: player.picked_by,
  picked_as_c: player.picked_as_c,
  picked_as_vc: player.picked_as_vc,
  team_logo: player.team_logo,
  role: player.role,
  event_total_points: player.event_total_points,
  event_player_credit: player.event_player_credit,
  player_stats_available: player.player_stats_available,
  is_playing: player.is_playing,
});

const removePlayerRoles = (
  { captain, viceCaptain, selectedSuperSub }: SquadState,
  player: Player | undefined,
) => ({
  captain: sameId(captain, player?.id) ? undefined : captain,
  viceCaptain: sameId(viceCaptain, player?.id) ? undefined : viceCaptain,
  selectedSuperSub: sameId(selectedSuperSub?.id, player?.id) ? undefined : selectedSuperSub,
});

/** Picks or removes a player. If the player can't be picked, adds hints with the reason. */
function tapPlayer(state: SquadState, player: Player): SquadState {
  const { picks, rules } = state;
  const wasPicked = isPicked(state, player);
  // The player's role may have been corrected since the pick.
  const squadRole = rules.roles.find(({ role, list }) =>
    wasPicked ? picks[list].some(({ id }) => sameId(id, player.id)) : role === player.role,
  );
  if (!squadRole) return state;
  const obstacle = wasPicked ? undefined : getPickObstacle(player, state, rules);
  if (obstacle) {
    const reasons = obstacle === 'role' ? findBlockingRoles(state, squadRole) : [obstacle];
    return { ...state, hints: [...state.hints, ...reasons] };
  }

  const list = picks[squadRole.list];
  // Returns the credits that were paid, since the price may have changed.
  const { event_player_credit: price = 0 } = list.find(({ id }) => sameId(id, player.id)) ?? player;
  const count = countTeamPicks(state.teams, player) + (wasPicked ? -1 : 1);
  const next: SquadState = {
    ...state,
    picks: {
      ...picks,
      [squadRole.list]: wasPicked
        ? list.filter(({ id }) => !sameId(id, player.id))
        : [...list, copyPlayer(player)],
    },
    creditsLeft: roundCredits(state.creditsLeft + (wasPicked ? price : -price)),
    teams: { ...state.teams, [getTeamKey(player)]: Math.max(count, 0) },
    ...removePlayerRoles(state, player),
  };
  return { ...next, hints: [...state.hints, ...getHints(next, squadRole, !wasPicked)] };
}

function removePlayers(state: SquadState, departed: readonly SelectedPlayer[]): SquadState {
  return {
    ...departed.reduce(tapPlayer, state),
    captainState: false,
    hints: state.hints,
    // Leaving needs no confirmation, since the user has not made this change.
    savedPlayers: state.savedPlayers?.filter(
      (player) => !departed.some(({ id }) => id === player.id),
    ),
  };
}

/** Returns the role itself if it is full, or the roles that need the remaining slots. */
function findBlockingRoles({ picks, rules }: SquadState, { list, maximum }: SquadRole): PickList[] {
  if (picks[list].length >= maximum) return [list];
  return rules.roles
    .filter((other) => other.list !== list && picks[other.list].length < other.minimum)
    .map((other) => other.list);
}

const TEAM_HINT_PICKS = 6;
/** The hint about the remaining credits is shown up to this number. */
export const LOW_CREDITS = 11;

function getHints(state: SquadState, { list, maximum }: SquadRole, isPick: boolean): Hint[] {
  const hints: Hint[] = [];
  if (state.rules.sport === 'cricket' && state.picks[list].length >= maximum) hints.push(list);
  if (isPick && Object.values(state.teams).includes(TEAM_HINT_PICKS)) hints.push('team');
  if (state.creditsLeft <= LOW_CREDITS) hints.push('credits');
  return hints;
}

const joinIds = (players: readonly SelectedPlayer[]): string =>
  players
    .map(({ id }) => String(id))
    .sort()
    .join();

const isChanged = ({ picks, savedPlayers = [] }: SquadState): boolean =>
  joinIds(getAllPicks(picks)) !== joinIds(savedPlayers);

export function hasUnsavedPicks(state: SquadState): boolean {
  if (state.picks === state.lastSavedPicks) return false;
  return state.savedPlayers ? isChanged(state) : getAllPicks(state.picks).length > 0;
}

/** True if "back" leaves the screen, instead of closing a step or asking for confirmation. */
export function canLeaveOnBack(state: SquadState): boolean {
  if (state.captainState || state.alert) return false;
  return !hasUnsavedPicks(state) && (!!state.savedPlayers || !state.isPreview);
}

function back(state: SquadState): SquadState {
  if (canLeaveOnBack(state)) return state;
  const isEdit = state.savedPlayers !== undefined;
  if (state.captainState) {
    return { ...state, captainState: false, isPreview: isEdit && state.isPreview };
  }
  if (isEdit) return { ...state, alert: hasUnsavedPicks(state) ? 'unsaved' : undefined };
  if (state.isPreview) return { ...state, isPreview: false };
  return { ...state, alert: state.alert ? undefined : 'unsaved' };
}

export function squadReducer(state: SquadState, action: SquadAction): SquadState {
  switch (action.type) {
    case 'tapPlayer':
      // A tap on the list can arrive together with one on "Proceed".
      return state.captainState ? state : tapPlayer(state, action.player);

    case 'removePlayers':
      return removePlayers(state, action.players);

    case 'setRole': {
      const { role, player } = action;
      const others = removePlayerRoles(state, player);
      if (role === 'superSub') return { ...state, ...others, selectedSuperSub: player };
      return { ...state, ...others, [role]: player?.id };
    }

    case 'setPreview':
      return { ...state, isPreview: action.isPreview };

    case 'chooseCaptain': {
      const { selectedSuperSub: superSub, rules } = state;
      if (getAllPicks(state.picks).length < rules.size) return state;
      const canStaySuperSub =
        !rules.isImpact || !superSub || !getSuperSubObstacle(superSub, state, rules);
      return {
        ...state,
        captainState: true,
        isPreview: !!action.keepsPreview && state.isPreview,
        // The picks may have changed since the supersub was chosen.
        selectedSuperSub: canStaySuperSub ? superSub : undefined,
      };
    }

    case 'back':
      return back(state);

    case 'confirmReset':
      return { ...state, alert: 'reset' };

    case 'closeAlert':
      return { ...state, alert: undefined };

    case 'clear':
      return { ...state, ...createEmptySquad(state.rules), alert: undefined };

    case 'saved':
      return { ...state, lastSavedPicks: state.picks };

    case 'endHints':
      return { ...state, hints: state.hints.filter((hint) => !action.hints.includes(hint)) };

    case 'setRules': {
      const { rules } = action;
      if (rules === state.rules) return state;
      // Calculated from the picks: `creditsLeft` of a saved squad may include the impact match
      // already.
      const spent = getAllPicks(state.picks).reduce(
        (sum, one) => sum + (one.event_player_credit ?? 0),
        0,
      );
      return {
        ...state,
        rules,
        creditsLeft: Math.max(roundCredits(rules.budget - spent), 0),
        captainState: state.captainState && getAllPicks(state.picks).length >= rules.size,
      };
    }
  }
}
