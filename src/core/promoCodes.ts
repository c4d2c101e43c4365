import type { Id } from './records/id';
import type { League } from './records/league';
import type { PromoCodeEntry } from './records/offers';
import type { LeaguesState } from './store/leaguesState';

/** The league that a list of codes is matched against. */
export interface PromoLeagueContext {
  league_id?: Id;
  match_id?: Id;
  league_type?: string;
  entry_fee?: number | string;
}

const same = (a?: Id, b?: Id): boolean => String(a ?? '') === String(b ?? '');

/**
 * For the join screen and its list of codes. The cards of leagues ask `matchPromocode.ts` beside them, which
 * knows one kind of code more and which squad it is for: here the server decides about both.
 */
function isApplicable({ data }: PromoCodeEntry, league: PromoLeagueContext): boolean {
  switch (data?.type) {
    case 'league':
      return same(data.league_id, league.league_id);
    case 'league_type':
      return same(data.league_type, league.league_type);
    case 'league_type_entry_fee':
      return same(data.league_type, league.league_type) && same(data.entry_fee, league.entry_fee);
    default:
      return false;
  }
}

/** A code counts only in the league that it was applied to, however late the answer about another comes. */
export const appliedCodeIn = (leagueId: Id | undefined, code: PromoCodeEntry): PromoCodeEntry =>
  code.appliedTo === undefined || same(code.appliedTo, leagueId) ? code : {};

export const hasUsesLeft = ({
  redeemed_count: redeemed,
  redemption_count: allowed,
}: PromoCodeEntry) => !redeemed || Number(redeemed) < Number(allowed);

/** Whether it can be used once more, and then never again. */
export const isLastUse = ({
  redeemed_count: redeemed,
  redemption_count: allowed,
}: PromoCodeEntry) => Number(redeemed ?? 0) + 1 >= Number(allowed);

/** Marks which codes fit the league, and finds the one in use: the last applied that has uses left. */
export function matchPromoCodes(codes: PromoCodeEntry[], league: PromoLeagueContext) {
  const promoCodes = codes.map((code) => ({ ...code, is_applicable: isApplicable(code, league) }));
  const applied = codes.filter(
    (code, index) =>
      promoCodes[index]?.is_applicable && code.is_applied === true && hasUsesLeft(code),
  );
  return { promoCodes, appliedPromoCode: applied.at(-1) };
}

/**
 * The code that lowers the price of a league. Where the last answer was about another league, the list that
 * came with it tells.
 */
export function codeInUse(
  { id: league_id, match_id, league_type, entry_fee }: League,
  { appliedPromoCode, promoCodes }: Pick<LeaguesState, 'appliedPromoCode' | 'promoCodes'>,
): PromoCodeEntry {
  const own = appliedCodeIn(league_id, appliedPromoCode);
  if (own === appliedPromoCode) return own;
  const league = { league_id, match_id, league_type, entry_fee };
  return matchPromoCodes(promoCodes, league).appliedPromoCode ?? {};
}
