import { fillShareText } from '../../../core/format/fillShareText';
import type { Id } from '../../../core/records/id';
import type { League } from '../../../core/records/league';
import type { RivalListEntry } from '../../../core/records/social';

interface Guests {
  /** True for every rival, including those that are not loaded yet. */
  all: boolean;
  lobby: boolean;
  club: boolean;
  /** Rivals that were selected individually, in any search. */
  rivals: readonly Id[];
}

export const noGuests: Guests = { all: false, lobby: false, club: false, rivals: [] };

const idsOf = (rows: readonly RivalListEntry[]): Id[] => rows.flatMap(({ id }) => id ?? []);

export const isInvited = ({ all, rivals }: Guests, { id }: RivalListEntry): boolean =>
  all || (id !== undefined && rivals.includes(id));

export const toggleAll = ({ all }: Guests, rows: readonly RivalListEntry[]): Guests => ({
  all: !all,
  lobby: !all,
  club: !all,
  rivals: all ? [] : idsOf(rows),
});

export function toggleRival(
  guests: Guests,
  rival: RivalListEntry,
  rows: readonly RivalListEntry[],
  /** True if `rows` are search results, not all rivals. */
  isSearch = false,
): Guests {
  const { id } = rival;
  if (id === undefined) return guests;
  // "All" includes rivals that were loaded after it was selected.
  const selected = guests.all
    ? [...new Set([...guests.rivals, ...idsOf(rows)])]
    : [...guests.rivals];
  const rivals = selected.includes(id) ? selected.filter((one) => one !== id) : [...selected, id];
  const all = !isSearch && idsOf(rows).every((one) => rivals.includes(one));
  return { ...guests, rivals, all };
}

export const hasGuests = ({ all, lobby, club, rivals }: Guests): boolean =>
  all || lobby || club || rivals.length > 0;

/** Returns the ids in the order of the list, then those found by other searches. */
export const getInvitedIds = (guests: Guests, rows: readonly RivalListEntry[]): Id[] => [
  ...new Set([...idsOf(rows.filter((row) => isInvited(guests, row))), ...guests.rivals]),
];

const formatPrize = ({ winning_amount: prize }: League): string => {
  if (prize === 'unlimited') return ' for Real Cash';
  return prize ? ` for ₹${prize}` : '';
};

/** Fills the placeholders of the server's text. */
export function formatInviteMessage(text: string, league: League, matchName = 'Zorvani'): string {
  const league_code = league.referral_code ?? '';
  const values = { league_code, winning_amount: formatPrize(league), match_name: matchName };
  // The text may contain the code twice.
  return fillShareText(fillShareText(text, values), { league_code });
}
