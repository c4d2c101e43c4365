import { eventPrefix } from '../../../../core/matches/sports';
import type { Id } from '../../../../core/records/id';

interface CategoryTab {
  key: string;
  title: string;
  /** Reloaded when the user opens the tab. */
  category: string;
}

/** By the server's names for league types. "h2h" has two slots, "head_to_head" has more. */
const tabsByType = new Map<string, CategoryTab>([
  ['pyramid', { key: 'superstar', title: 'Superstars', category: 'pyramid' }],
  ['h2h', { key: 'h2h', title: 'H2H', category: 'head_to_head' }],
  ['head_to_head', { key: 'head_to_head', title: 'Battles', category: 'battles' }],
  ['multiplier', { key: 'multiplier', title: 'Multiplier', category: 'multiplier' }],
  ['all_star', { key: 'all_star', title: 'AllStars', category: 'all_star' }],
  ['rival_leagues', { key: 'rival_leagues', title: 'Rival', category: 'rival_leagues' }],
]);

/** Leaves out league types that this version does not know. */
export const getCategoryTabs = (leagueTypes: readonly string[] = []): CategoryTab[] =>
  leagueTypes.flatMap((leagueType) => tabsByType.get(leagueType) ?? []);

const events = ['superstar', 'h2h', 'battles', 'multiplier', 'rival_leagues'];

/** The event depends on the position of the tab, not on its type. */
export function getCategoryEvent(position: number, sportId: Id): string | undefined {
  const event = events[position];
  return event && `${eventPrefix(sportId)}_${event}`;
}
