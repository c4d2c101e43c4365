import { callAllEvents } from '../core/analytics';
import { DAILY_CHECKIN_GAME } from '../core/endpoints';
import type { CheckinClaimResult } from '../core/records/social';
import { store } from '../core/store';
import { post, type ServerTexts } from './http/request';
import { getPerqsCoins } from './wallet';

/**
 * Claims the reward for a score of the daily game. What the answer lacks counts as a refusal; its texts,
 * where there are some, say why.
 */
export async function claimGame(
  score: number,
  repeat: boolean,
): Promise<CheckinClaimResult | ServerTexts> {
  const answer = await post<CheckinClaimResult>(DAILY_CHECKIN_GAME, { score, repeat });
  const { scores, claimed_reward: reward } = (!answer.failed && answer.data) || {};
  if (answer.failed || !scores || !reward) return { message: answer.data?.message };
  const { id } = store.getState().userReducer.userData;
  callAllEvents('daily_checkin_rewards_claimed', id, {
    points: scores.latest,
    reward: reward.reward_type,
  });
  void store.dispatch(getPerqsCoins());
  return answer.data;
}
