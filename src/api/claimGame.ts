import { callAllEvents } from '../core/analytics';
import { DAILY_CHECKIN, DAILY_CHECKIN_GAME } from '../core/endpoints';
import type { CheckinClaimResult, DailyCheckinGameData } from '../core/records/social';
import { store } from '../core/store';
import { asString } from '../core/validation/textChecks';
import { get, post, type ServerTexts } from './http/request';
import { dailyCheckinClaim } from './missions';
import { recover } from './payments/lostResponses';
import { getPerqsCoins } from './wallet';

/**
 * Reads the reward for the score from the table. Returns null if the server has not counted the
 * score.
 */
function findResult(
  before: DailyCheckinGameData,
  now: DailyCheckinGameData,
  score: number,
): CheckinClaimResult | null {
  const isCounted = before.enable_checkin ? !now.enable_checkin : before.latestScore !== score;
  if (!isCounted || now.latestScore !== score) return null;
  const rewardBands = now.pointsAndRewards ?? [];
  const index = rewardBands.findIndex(
    ({ score: { from = 0, to = 0 } = {} }) => score >= from && score <= to,
  );
  const { reward_type: type = 'duck', reward } = rewardBands[index] ?? {};
  const next = rewardBands[index + 1];
  return {
    scores: { latest: score },
    claimed_reward: { reward_type: type, [`${type}_earned`]: reward },
    nextTarget: {
      maximumReward: !next,
      score: next?.score?.from,
      reward_type: next?.reward_type,
      reward_count: next?.reward,
    },
  };
}

/**
 * Claims the reward for a score in the daily game. If the response is incomplete, returns only the
 * server's message, if there is one.
 */
export async function claimGame(
  score: number,
  repeat: boolean,
): Promise<CheckinClaimResult | { message?: string }> {
  const before = store.getState().socialReducer.dailycheckin;
  const response = await recover<CheckinClaimResult, ServerTexts>(
    post(DAILY_CHECKIN_GAME, { score, repeat }, { acceptsAny2xx: true }),
    async () => {
      const now = await get<DailyCheckinGameData>(DAILY_CHECKIN);
      return now.ok ? findResult(before, now.data, score) : undefined;
    },
    {},
  );
  const result = response.failed ? undefined : response.data;
  if (!result?.scores || !result.claimed_reward)
    return { message: asString(response.data?.message) };
  callAllEvents('daily_checkin_rewards_claimed', store.getState().userReducer.userData.id, {
    points: result.scores.latest,
    reward: result.claimed_reward.reward_type,
  });
  void store.dispatch(getPerqsCoins());
  // Users who left before the response see that they have played.
  void store.dispatch(dailyCheckinClaim());
  return result;
}
