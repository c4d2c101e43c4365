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

/** What a tap brings to the user's mind for a moment: also a role that is full or too small, by its list. */
export type Hint = Exclude<PickObstacle, 'role'> | PickList;

/** A squad while it is being built. */
export interface SquadState extends Selection {
  rules: SportRules;
  captain?: Id;
  viceCaptain?: Id;
  selectedSuperSub?: Player;
  /** The squad stands on the ground instead of the lists. */
  isPreview: boolean;
  /** The captain is being chosen. */
  captainState: boolean;
  alert?: 'reset' | 'unsaved';
  hints: readonly Hint[];
  /** An edit's players as they were saved. Nothing is lost while they are the same. */
  savedPlayers?: readonly SelectedPlayer[];
  /** The picks with which the squad was saved from here. */
  lastSavedPicks?: Picks;
}

export type SquadAction =
  | { type: 'tapPlayer'; player: Player }
  /** These picks have left the match. */
  | { type: 'removePlayers'; players: readonly SelectedPlayer[] }
  /** Takes the player's other role away. Without a player nobody has the role. */
  | { type: 'setRole'; role: 'captain' | 'viceCaptain' | 'superSub'; player?: Player }
  | { type: 'setPreview'; isPreview: boolean }
  /** From the sheet of players outside the lineup the preview stays open below. */
  | { type: 'chooseCaptain'; keepsPreview?: boolean }
  | { type: 'back' }
  | { type: 'confirmReset' }
  | { type: 'closeAlert' }
  | { type: 'clear' }
  | { type: 'saved' }
  | { type: 'endHints'; hints: readonly Hint[] }
  /** The match turned out to be played by other rules. */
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

/** Everybody's role but this player's. */
const removePlayerRoles = (
  { captain, viceCaptain, selectedSuperSub }: SquadState,
  player: Player | undefined,
) => ({
  captain: sameId(captain, player?.id) ? undefined : captain,
  viceCaptain: sameId(viceCaptain, player?.id) ? undefined : viceCaptain,
  selectedSuperSub: sameId(selectedSuperSub?.id, player?.id) ? undefined : selectedSuperSub,
});

/** Picks or gives up a player. Whoever may not be picked is not, and a hint says why. */
function tapPlayer(state: SquadState, player: Player): SquadState {
  const { picks, rules } = state;
  const wasPicked = isPicked(state, player);
  // His role may have been corrected since he was picked.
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
  // What was paid for him comes back, whatever he costs by now.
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
    // Nobody need be asked about what he has not changed.
    savedPlayers: state.savedPlayers?.filter(
      (player) => !departed.some(({ id }) => id === player.id),
    ),
  };
}

/** The role itself when it is full, or else those that still need the places left. */
function findBlockingRoles({ picks, rules }: SquadState, { list, maximum }: SquadRole): PickList[] {
  if (picks[list].length >= maximum) return [list];
  return rules.roles
    .filter((other) => other.list !== list && picks[other.list].length < other.minimum)
    .map((other) => other.list);
}

const TEAM_HINT_PICKS = 6;
/** With no more than these, the user is told what is left. */
export const LOW_CREDITS = 11;

/** What is worth saying after a player was picked or given up. */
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

/** Whether an edit holds other players than the saved squad. */
const isChanged = ({ picks, savedPlayers = [] }: SquadState): boolean =>
  joinIds(getAllPicks(picks)) !== joinIds(savedPlayers);

/** Whether there are picks that leaving would lose. */
export function hasUnsavedPicks(state: SquadState): boolean {
  if (state.picks === state.lastSavedPicks) return false;
  return state.savedPlayers ? isChanged(state) : getAllPicks(state.picks).length > 0;
}

/** Whether back has nothing to close or to ask here, so that it leaves the screen. */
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
      return tapPlayer(state, action.player);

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
      const canStaySuperSub =
        !rules.isImpact || !superSub || !getSuperSubObstacle(superSub, state, rules);
      return {
        ...state,
        captainState: true,
        isPreview: !!action.keepsPreview && state.isPreview,
        // The picks have changed since he was chosen.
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
      // A saved squad may have been opened with what it leaves of the right budget.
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
