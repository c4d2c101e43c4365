import type { Actions } from '../../../../api';
import { post } from '../../../../api/http/request';
import { USER_FEEDBACK_PROMO_CODE } from '../../../../core/endpoints';
import type { PromoCodeEntry } from '../../../../core/records/offers';
import { store } from '../../../../core/store';

export type Feedback = NonNullable<PromoCodeEntry['user_feedback']>;

/** Updates the store immediately, and ignores a failed request. */
export function sendOfferFeedback(
  { id }: PromoCodeEntry,
  user_feedback: Feedback,
  actions: Pick<Actions, 'setLikeDislike'>,
): void {
  const { promocodeForLeague } = store.getState().leaguesReducer;
  actions.setLikeDislike(
    promocodeForLeague.map((code) => (code.id === id ? { ...code, user_feedback } : code)),
  );
  void post(USER_FEEDBACK_PROMO_CODE, { promocode_id: id, user_feedback });
}
