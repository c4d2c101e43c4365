import * as t from '../core/actionTypes';
import { APPLY_PROMO_CODE, GET_PROMO_CODES, MODIFY_PROMO_CODE } from '../core/endpoints';
import { hasUsesLeft, matchPromoCodes, type PromoLeagueContext } from '../core/leagues/promoCodes';
import { sameId, type Id } from '../core/records/id';
import type { PromoCodeEntry } from '../core/records/offers';
import type { Action, Thunk } from '../core/store';
import { asString } from '../core/validation/textChecks';
import { dispatchAll } from './dispatchAll';
import { getList, post, put, requestConfigs, thunk, type ServerTexts } from './http/request';
import { createStaleGuard } from './http/staleGuard';
import { recover } from './payments/lostResponses';
import { showCodeAccepted } from './showCodeAccepted';

const uncredentialed = { config: requestConfigs.uncredentialed };
const changeOptions = { ...uncredentialed, acceptsAny2xx: true };

const NO_RESPONSE = 'Check your connection and try again.';

/** For the applied code. A late response may contain one that was removed since then. */
const codeStaleGuard = createStaleGuard();

export const getPromoCodes = (league?: PromoLeagueContext): Thunk<Promise<void>> =>
  thunk(async (dispatch, getState) => {
    const isFresh = codeStaleGuard.begin();
    const response = await getList<PromoCodeEntry>(GET_PROMO_CODES, uncredentialed);
    if (response.failed) dispatch({ type: t.GET_PROMO_CODES, unableToFetch: true });
    if (response.failed || !isFresh()) return;
    if (!league) {
      dispatch({ type: t.GET_PROMO_CODES, promoCodes: response.data });
      return;
    }
    const { promoCodes, appliedPromoCode } = matchPromoCodes(response.data, league);
    const { id: appliedId } = getState().leaguesReducer.appliedPromoCode;
    const currentCode = promoCodes.find(
      ({ id }) => appliedId !== undefined && sameId(id, appliedId),
    );
    if (appliedPromoCode) {
      const code = { ...appliedPromoCode, appliedTo: league.league_id };
      dispatch({ type: t.CHECK_PROMO_AVAILABILITY, appliedPromoCode: code });
    } else if (currentCode && !hasUsesLeft(currentCode))
      dispatch({ type: t.REMOVE_APPLIED_PROMO_CODE });
    dispatch({ type: t.GET_PROMO_CODES, promoCodes, leagueData: league });
  });

/** For the codes on league cards. */
const offerStaleGuard = createStaleGuard();

export const getPromocodeForLeagues = (
  onLoaded?: (codes: PromoCodeEntry[]) => void,
): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const isFresh = offerStaleGuard.begin();
    const response = await getList<PromoCodeEntry>(GET_PROMO_CODES, uncredentialed);
    if (response.failed) return false;
    if (isFresh()) dispatch({ type: t.PROMOCODE_FOR_LEAGUE, promoCode: response.data });
    onLoaded?.(response.data);
    return true;
  });

/** Finds a code of the user, to look up the result of a lost response. */
const findCode = async (predicate: (code: PromoCodeEntry) => boolean | undefined) => {
  const codes = await getList<PromoCodeEntry>(GET_PROMO_CODES, uncredentialed);
  return codes.ok ? (codes.data.find(predicate) ?? null) : undefined;
};

export const applyPromoCode = (
  body: PromoLeagueContext & { promo_code: string },
  onApplied?: () => void,
  onError?: (text: string) => void,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const promoCodeText = body.promo_code.toUpperCase();
    const response = await recover<{ promoCode?: PromoCodeEntry }, ServerTexts>(
      post(APPLY_PROMO_CODE, body, changeOptions),
      async () => {
        const promoCode = await findCode(
          (code) => code.is_applied && code.promo_code?.toUpperCase() === promoCodeText,
        );
        return promoCode && { promoCode };
      },
      { message: NO_RESPONSE },
    );
    if (response.failed) {
      onError?.(asString(response.data?.message) || 'Promocode unavailable. Please try Again');
      return;
    }
    onApplied?.();
    codeStaleGuard.markChanged();
    void dispatch(getPromoCodes(body));
    void dispatch(getPromocodeForLeagues());
    dispatch({
      type: t.CHECK_PROMO_AVAILABILITY,
      appliedPromoCode: { ...response.data.promoCode, appliedTo: body.league_id },
    });
    showCodeAccepted(dispatch);
  });

/** Removes the applied code. */
export const modifyPromoCode = (
  promoCodeId: Id,
  league: PromoLeagueContext,
): Thunk<Promise<void>> =>
  thunk(async (dispatch, getState) => {
    const response = await recover<object, ServerTexts>(
      put(MODIFY_PROMO_CODE, { promo_code_id: promoCodeId }, changeOptions),
      () => findCode(({ id, is_applied }) => sameId(id, promoCodeId) && !is_applied),
      {},
    );
    if (response.failed) return;
    codeStaleGuard.markChanged();
    offerStaleGuard.markChanged();
    // League cards use this list, and so does the price until the other list is loaded.
    const promoCode = getState().leaguesReducer.promocodeForLeague.map((code) =>
      sameId(code.id, promoCodeId) ? { ...code, is_applied: false } : code,
    );
    dispatch({ type: t.PROMOCODE_FOR_LEAGUE, promoCode });
    void dispatch(getPromoCodes(league));
    void dispatch(getPromocodeForLeagues());
    dispatch({ type: t.REMOVE_APPLIED_PROMO_CODE });
  });

export const removeAppliedPromoCode = (): Thunk => {
  codeStaleGuard.markChanged();
  return dispatchAll({ type: t.REMOVE_APPLIED_PROMO_CODE });
};

/**
 * Counts a use of a code after the user has joined with it. The next squad has the right price
 * immediately, even if the codes cannot be loaded.
 */
export const countPromoCodeUse = (id: Id): Thunk => {
  codeStaleGuard.markChanged();
  offerStaleGuard.markChanged();
  return dispatchAll({ type: t.PROMO_CODE_USED, id });
};

export const setLikeDislike = (promocodeForLeague: PromoCodeEntry[]): Action => ({
  type: t.UPDATE_PROMO_LIKE_DISLIKE,
  payload: { promocodeForLeague },
});
