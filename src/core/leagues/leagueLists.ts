import { groupBy, orderBy, toNumber } from '../lists';
import type { League } from '../records/league';

/** By category. */
export type LeagueLists = Record<string, League[]>;

const MULTIPLIERS: readonly unknown[] = ['hit_a_six', 'double_your_money', 'hit_a_four'];

/** True if the league pays a fixed multiple of its fee to the users near the top. */
export const isMultiplier = ({ league_type: type }: League): boolean => MULTIPLIERS.includes(type);

const isBattle = ({ max_limit }: League): boolean => toNumber(max_limit) > 2;

function categoryOf(league: League): string | undefined {
  if (isMultiplier(league)) return 'multiplier';
  if (league.league_type === 'head_to_head' && isBattle(league)) return 'battles';
  return league.league_type;
}

/** For a league that was loaded alone. */
export function leagueCategory(league?: League): string {
  if (league?.league_type !== 'head_to_head') return (league && categoryOf(league)) ?? '';
  return toNumber(league.max_limit) === 2 ? 'head_to_head' : 'battles';
}

const getPrizeAmount = (league: League): number => toNumber(league.winning_amount);
const getComparablePrize = (league: League): number =>
  league.winning_amount === 'unlimited' ? toNumber(league.entry_fee) : getPrizeAmount(league);

/** Sorts by prize, highest first. Unknown prizes come before all others. */
const sortByPrize = (leagues: readonly League[] = []): League[] =>
  orderBy(leagues, getComparablePrize, true);
const sortByAmount = (leagues: readonly League[] = []): League[] =>
  orderBy(leagues, getPrizeAmount, true);

/** The four categories that every match has are always included, even if they are empty. */
export function sortIntoCategories(leagues?: readonly League[] | null): LeagueLists {
  const lists = groupBy(
    (leagues ?? []).map((league) => ({ ...league, category: categoryOf(league) })),
    ({ category }) => category,
  );
  return {
    ...lists,
    pyramid: sortByPrize(lists.pyramid),
    multiplier: sortByPrize(lists.multiplier),
    battles: sortByAmount(lists.battles),
    head_to_head: sortByAmount(lists.head_to_head),
  };
}

/** The server sends battles and head-to-head leagues together. */
function isInCategory(category: string, league: League): boolean {
  if (category === 'battles') return isBattle(league);
  return category !== 'head_to_head' || toNumber(league.max_limit) === 2;
}

/** Returns the category's leagues from the response to its reload, sorted by prize. */
export const getLeaguesOfCategory = (
  category: string,
  leagues?: readonly League[] | null,
): League[] =>
  sortByPrize(
    (leagues ?? [])
      .filter((league) => isInCategory(category, league))
      .map((league) => ({ ...league, category })),
  );

/** The first field that is not null is used. True means descending. */
export interface LeagueSorting {
  winnings?: boolean | null;
  entryfee?: boolean | null;
  slots?: boolean | null;
}

function getSortField({ winnings, entryfee, slots }: LeagueSorting) {
  if (winnings !== null) return { field: 'winning_amount', descending: winnings === true } as const;
  if (entryfee !== null) return { field: 'entry_fee', descending: entryfee === true } as const;
  return { field: 'max_limit', descending: slots === true } as const;
}

/** Replaces the lists in `lists`, and returns it. */
export function sortLeaguesByType(sorting: LeagueSorting, lists: LeagueLists): LeagueLists {
  const { field, descending } = getSortField(sorting);
  for (const [category, leagues] of Object.entries(lists)) {
    if (category === 'double_your_money' && field !== 'entry_fee') continue;
    lists[category] = orderBy(leagues, (league) => toNumber(league[field]), descending);
  }
  return lists;
}
