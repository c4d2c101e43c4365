import { sameId, type Id } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import { type Obstacle, obstacleTo, type Selection } from '../rules/canPickPlayer';
import { exactCredits } from '../rules/credits';
import { allPicks, noPicks, type Picks, withAllLists, type SelectedPlayer } from '../rules/picks';
import type { PickSquadParams } from '../rules/pickSquadParams';
import type { PickList, SportRules, SquadRole } from '../rules/sportRules';
import { superSubObstacle } from '../rules/superSubObstacle';
import { picksOf, teamKey } from '../rules/teams';

/** What a tap brings to the user's mind for a moment: also a role that is full or too small, by its list. */
export type Hint = Exclude<Obstacle, 'role'> | PickList;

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
  sentPicks?: Picks;
}

export type SquadAction =
  | { type: 'tapPlayer'; player: Player }
  /** These picks have left the match. */
  | { type: 'giveUp'; players: readonly SelectedPlayer[] }
  /** Takes the player's other role away. Without a player nobody has the role. */
  | { type: 'setRole'; role: 'captain' | 'viceCaptain' | 'superSub'; player?: Player }
  | { type: 'setPreview'; isPreview: boolean }
  /** From the sheet of players outside the lineup the preview stays open below. */
  | { type: 'chooseCaptain'; keepsPreview?: boolean }
  | { type: 'back' }
  | { type: 'askForReset' }
  | { type: 'closeAlert' }
  | { type: 'clear' }
  | { type: 'saved' }
  | { type: 'endHints'; hints: readonly Hint[] }
  /** The match turned out to be played by other rules. */
  | { type: 'setRules'; rules: SportRules };

const nothingPicked = (rules: SportRules) => ({
  picks: noPicks,
  teams: {},
  creditsLeft: rules.budget,
  captain: undefined,
  viceCaptain: undefined,
  selectedSuperSub: undefined,
});

export function openSquad(params: Partial<PickSquadParams>, rules: SportRules): SquadState {
  const { creditsLeft = -1 } = params;
  return {
    ...nothingPicked(rules),
    rules,
    picks: withAllLists(params),
    teams: params.teams ?? {},
    creditsLeft: creditsLeft < 0 ? rules.budget : creditsLeft,
    captain: params.captain,
    viceCaptain: params.viceCaptain,
    selectedSuperSub: params.superSub,
    isPreview: false,
    captainState: false,
    hints: [],
    savedPlayers: params.isEdit ? allPicks(params) : undefined,
  };
}

export const isPicked = ({ picks }: Pick<Selection, 'picks'>, { id }: Player): boolean =>
  Object.values(picks).some((list) => list.some((picked) => sameId(picked.id, id)));

const copyOf = (player: Player): SelectedPlayer => ({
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
const withoutRoles = (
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
  const place = rules.roles.find(({ role, list }) =>
    wasPicked ? picks[list].some(({ id }) => sameId(id, player.id)) : role === player.role,
  );
  if (!place) return state;
  const obstacle = wasPicked ? undefined : obstacleTo(player, state, rules);
  if (obstacle) {
    const reasons = obstacle === 'role' ? rolesInTheWay(state, place) : [obstacle];
    return { ...state, hints: [...state.hints, ...reasons] };
  }

  const list = picks[place.list];
  // What was paid for him comes back, whatever he costs by now.
  const { event_player_credit: price = 0 } = list.find(({ id }) => sameId(id, player.id)) ?? player;
  const count = picksOf(state.teams, player) + (wasPicked ? -1 : 1);
  const next: SquadState = {
    ...state,
    picks: {
      ...picks,
      [place.list]: wasPicked
        ? list.filter(({ id }) => !sameId(id, player.id))
        : [...list, copyOf(player)],
    },
    creditsLeft: exactCredits(state.creditsLeft + (wasPicked ? price : -price)),
    teams: { ...state.teams, [teamKey(player)]: Math.max(count, 0) },
    ...withoutRoles(state, player),
  };
  return { ...next, hints: [...state.hints, ...hintsOf(next, place, !wasPicked)] };
}

function giveUp(state: SquadState, gone: readonly SelectedPlayer[]): SquadState {
  return {
    ...gone.reduce(tapPlayer, state),
    captainState: false,
    hints: state.hints,
    // Nobody need be asked about what he has not changed.
    savedPlayers: state.savedPlayers?.filter((player) => !gone.some(({ id }) => id === player.id)),
  };
}

/** The role itself when it is full, or else those that still need the places left. */
function rolesInTheWay({ picks, rules }: SquadState, { list, maximum }: SquadRole): PickList[] {
  if (picks[list].length >= maximum) return [list];
  return rules.roles
    .filter((other) => other.list !== list && picks[other.list].length < other.minimum)
    .map((other) => other.list);
}

const MANY_OF_A_TEAM = 6;
/** With no more than these, the user is told what is left. */
export const FEW_CREDITS = 11;

/** What is worth saying after a player was picked or given up. */
function hintsOf(state: SquadState, { list, maximum }: SquadRole, isPick: boolean): Hint[] {
  const hints: Hint[] = [];
  if (state.rules.sport === 'cricket' && state.picks[list].length >= maximum) hints.push(list);
  if (isPick && Object.values(state.teams).includes(MANY_OF_A_TEAM)) hints.push('team');
  if (state.creditsLeft <= FEW_CREDITS) hints.push('credits');
  return hints;
}

const idsOf = (players: readonly SelectedPlayer[]): string =>
  players
    .map(({ id }) => String(id))
    .sort()
    .join();

/** Whether an edit holds other players than the saved squad. */
const isChanged = ({ picks, savedPlayers = [] }: SquadState): boolean =>
  idsOf(allPicks(picks)) !== idsOf(savedPlayers);

/** Whether there are picks that leaving would lose. */
export function isUnsaved(state: SquadState): boolean {
  if (state.picks === state.sentPicks) return false;
  return state.savedPlayers ? isChanged(state) : allPicks(state.picks).length > 0;
}

/** Whether back has nothing to close or to ask here, so that it leaves the screen. */
export function leavesOnBack(state: SquadState): boolean {
  if (state.captainState || state.alert) return false;
  return !isUnsaved(state) && (!!state.savedPlayers || !state.isPreview);
}

function back(state: SquadState): SquadState {
  if (leavesOnBack(state)) return state;
  const isEdit = state.savedPlayers !== undefined;
  if (state.captainState) {
    return { ...state, captainState: false, isPreview: isEdit && state.isPreview };
  }
  if (isEdit) return { ...state, alert: isUnsaved(state) ? 'unsaved' : undefined };
  if (state.isPreview) return { ...state, isPreview: false };
  return { ...state, alert: state.alert ? undefined : 'unsaved' };
}

export function squadReducer(state: SquadState, action: SquadAction): SquadState {
  switch (action.type) {
    case 'tapPlayer':
      return tapPlayer(state, action.player);

    case 'giveUp':
      return giveUp(state, action.players);

    case 'setRole': {
      const { role, player } = action;
      const others = withoutRoles(state, player);
      if (role === 'superSub') return { ...state, ...others, selectedSuperSub: player };
      return { ...state, ...others, [role]: player?.id };
    }

    case 'setPreview':
      return { ...state, isPreview: action.isPreview };

    case 'chooseCaptain': {
      const { selectedSuperSub: superSub, rules } = state;
      const isSpared = !rules.isImpact || !superSub || !superSubObstacle(superSub, state, rules);
      return {
        ...state,
        captainState: true,
        isPreview: !!action.keepsPreview && state.isPreview,
        // The picks have changed since he was chosen.
        selectedSuperSub: isSpared ? superSub : undefined,
      };
    }

    case 'back':
      return back(state);

    case 'askForReset':
      return { ...state, alert: 'reset' };

    case 'closeAlert':
      return { ...state, alert: undefined };

    case 'clear':
      return { ...state, ...nothingPicked(state.rules), alert: undefined };

    case 'saved':
      return { ...state, sentPicks: state.picks };

    case 'endHints':
      return { ...state, hints: state.hints.filter((hint) => !action.hints.includes(hint)) };

    case 'setRules': {
      const { rules } = action;
      if (rules === state.rules) return state;
      // A saved squad may have been opened with what it leaves of the right budget.
      const spent = allPicks(state.picks).reduce(
        (sum, one) => sum + (one.event_player_credit ?? 0),
        0,
      );
      return {
        ...state,
        rules,
        creditsLeft: Math.max(exactCredits(rules.budget - spent), 0),
        captainState: state.captainState && allPicks(state.picks).length >= rules.size,
      };
    }
  }
}
