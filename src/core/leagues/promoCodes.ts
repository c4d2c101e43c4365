import { toNumber } from '../lists';
import type { Id } from '../records/id';
import type { League } from '../records/league';
import type { PromoCodeEntry, PromoCodeRule } from '../records/offers';
import type { LeaguesState } from '../store/leaguesState';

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

/** True if the code is for this league. Does not check which of the user's squads it covers. */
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

/** Returns an empty object if the code was applied to another league. */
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

/** Returns the code that lowers the price of the league: the last applied one with uses left. */
export const getPromocode = (
  league: League,
  codes: readonly PromoCodeEntry[],
): PromoCodeEntry | undefined => findAppliedCode(promoContext(league), codes);

/** Marks the codes that can be used in the league, and returns the one in use. */
export function matchPromoCodes(codes: PromoCodeEntry[], league: PromoLeagueContext) {
  const promoCodes = codes.map((code) => ({
    ...code,
    is_applicable: !!code.data && appliesToLeague(code.data, league),
  }));
  return { promoCodes, appliedPromoCode: findAppliedCode(league, codes) };
}

/**
 * Returns the code that lowers the price of the league, an empty object if there is none, and
 * undefined if that is unknown. If the last response was for another league, uses its list of
 * codes.
 */
export function getCurrentPromoCode(
  league: League,
  { appliedPromoCode, promoCodes }: Pick<LeaguesState, 'appliedPromoCode' | 'promoCodes'>,
): PromoCodeEntry | undefined {
  const currentCode = getCodeAppliedTo(league.id, appliedPromoCode);
  if (currentCode.id !== undefined) return currentCode;
  return promoCodes && (getPromocode(league, promoCodes) ?? {});
}
