import { toNumber } from './lists';
import type { Id } from './records/id';
import type { League } from './records/league';
import type { PromoCodeEntry, PromoCodeRule } from './records/offers';
import type { LeaguesState } from './store/leaguesState';

/** The league that a list of codes is matched against. */
export interface PromoLeagueContext {
  league_id?: Id;
  match_id?: Id;
  league_type?: string;
  entry_fee?: number | string;
}

export const promoContext = ({ id, match_id, league_type, entry_fee }: League) => ({
  league_id: id,
  match_id,
  league_type,
  entry_fee,
});

const isSame = (a?: Id, b?: Id): boolean => String(a ?? '') === String(b ?? '');

/** Whether a code is for the league, whichever squad of the user is next. */
export function appliesToLeague(rule: PromoCodeRule, league: PromoLeagueContext): boolean {
  const isOfKind = isSame(rule.league_type, league.league_type);
  const [fee, requiredFee] = [toNumber(league.entry_fee), toNumber(rule.entry_fee)];
  switch (rule.type) {
    case 'league':
      return isSame(rule.league_id, league.league_id);
    case 'league_type':
      return isOfKind;
    case 'league_type_entry_fee':
      return isOfKind && fee === requiredFee;
    case 'league_type_entry_fee_above':
      return isOfKind && fee >= requiredFee;
    default:
      return false;
  }
}

/** A code counts only in the league that it was applied to, however late the answer about another comes. */
export const getCodeAppliedTo = (leagueId: Id | undefined, code: PromoCodeEntry): PromoCodeEntry =>
  code.appliedTo === undefined || isSame(code.appliedTo, leagueId) ? code : {};

export const hasUsesLeft = ({
  redeemed_count: redeemed,
  redemption_count: allowed,
}: PromoCodeEntry) => !redeemed || Number(redeemed) < Number(allowed);

const findAppliedCode = (league: PromoLeagueContext, codes: readonly PromoCodeEntry[]) =>
  codes
    .filter(
      (code) =>
        code.is_applied === true &&
        hasUsesLeft(code) &&
        !!code.data &&
        appliesToLeague(code.data, league),
    )
    .at(-1);

/** The code that lowers the price of a league: the last applied that has uses left. */
export const getPromocode = (
  league: League,
  codes: readonly PromoCodeEntry[],
): PromoCodeEntry | undefined => findAppliedCode(promoContext(league), codes);

/** Marks which codes fit the league, and finds the one in use. */
export function matchPromoCodes(codes: PromoCodeEntry[], league: PromoLeagueContext) {
  const promoCodes = codes.map((code) => ({
    ...code,
    is_applicable: !!code.data && appliesToLeague(code.data, league),
  }));
  return { promoCodes, appliedPromoCode: findAppliedCode(league, codes) };
}

/**
 * The code that lowers the price of a league, an empty one where there is none, and nothing while that is not
 * known. Where the last answer was about another league, the list that came with it tells.
 */
export function getCurrentPromoCode(
  league: League,
  { appliedPromoCode, promoCodes }: Pick<LeaguesState, 'appliedPromoCode' | 'promoCodes'>,
): PromoCodeEntry | undefined {
  const currentCode = getCodeAppliedTo(league.id, appliedPromoCode);
  if (currentCode.id !== undefined) return currentCode;
  return promoCodes && (getPromocode(league, promoCodes) ?? {});
}
