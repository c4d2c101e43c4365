import type { Id } from '../../../../core/records/id';
import { eventPrefix } from '../../../../core/sports';

interface CategoryTab {
  key: string;
  title: string;
  /** The list that is loaded again when the user comes to the tab. */
  category?: string;
}

/** The kinds of leagues as the server names them. "h2h" has two slots, "head_to_head" has more. */
const tabOfKind = new Map<string, CategoryTab | undefined>([
  ['pyramid', { key: 'superstar', title: 'Superstars', category: 'pyramid' }],
  ['h2h', { key: 'h2h', title: 'H2H', category: 'head_to_head' }],
  ['head_to_head', { key: 'head_to_head', title: 'Battles', category: 'battles' }],
  ['multiplier', { key: 'multiplier', title: 'Multiplier', category: 'multiplier' }],
  ['all_star', { key: 'all_star', title: 'AllStars', category: 'all_star' }],
  ['rival_leagues', { key: 'rival_leagues', title: 'Rival', category: 'rival_leagues' }],
  ['man_of_the_match', undefined],
]);

/** A tab for each kind that a match has. A kind that this app does not know has an empty one. */
export const categoryTabs = (kinds: readonly string[] = []): CategoryTab[] =>
  kinds
    .map((kind) => (tabOfKind.has(kind) ? tabOfKind.get(kind) : { key: kind, title: '' }))
    .filter((tab) => tab !== undefined);

const events = ['superstar', 'h2h', 'battles', 'multiplier', 'rival_leagues'];

/** Analytics go by the place of a tab, whatever it shows. */
export function categoryEvent(position: number, sportId: Id): string | undefined {
  const event = events[position];
  return event && `${eventPrefix(sportId)}_${event}`;
}
