import type { Player } from '../../../core/records/squad';
import type { PickList } from './sportRules';

export type SelectedPlayer = Pick<
  Player,
  | 'id'
  | 'team_id'
  | 'team_short_name'
  | 'name'
  | 'picked_by'
  | 'picked_as_c'
  | 'picked_as_vc'
  | 'team_logo'
  | 'role'
  | 'event_total_points'
  | 'event_player_credit'
  | 'player_stats_available'
  | 'is_playing'
>;

/** Contains the lists of all sports. Those of other sports are empty. */
export type Picks = Readonly<Record<PickList, readonly SelectedPlayer[]>>;

export const noPicks: Picks = {
  selectedAllRounders: [],
  selectedBatsmen: [],
  selectedBowlers: [],
  selectedWicketKeepers: [],
  selectedDefenders: [],
  selectedForwards: [],
  selectedMidFielders: [],
  selectedGoalKeepers: [],
  selectedKBRaider: [],
  selectedKBDefenders: [],
  selectedKBAllRounders: [],
};

const order = Object.keys(noPicks) as PickList[];

/** Returns only the lists. Missing ones become empty. */
export const fillMissingLists = (picks: Partial<Picks>): Picks => ({
  ...noPicks,
  ...Object.fromEntries(order.map((list) => [list, picks[list] ?? []])),
});

/** In the order in which squads are saved. */
export const getAllPicks = (picks: Partial<Picks>): SelectedPlayer[] =>
  order.flatMap((list) => picks[list] ?? []);
