/** Amounts and counts by the names of their fields. The servers send some of them as texts. */
const NUMBERS = new Set(
  [
    'amount total_amount bonus_amount unutilized_amount withdrawal_amount wallet_total_amount',
    'wallet_bonus_amount wallet_unutilized_amount wallet_withdrawal_amount transaction_amount',
    'deposit_amount min_amount deposit_amount_min deposit_amount_max minWithdraw perq',
    'reward_cost gst_deducted tds_deducted tax_liability pending_tax_liability net_winnings',
    'winnings_from_leagues total_worth freebies_used signup_bonus referral_bonus',
    'signup_bonus_earned remaining_signup_bonus total_referral_bonus',
    'total_referral_bonus_earned ref_bonus_earned entry_fee winning_amount',
    'adjusted_winning_amount totalWinningAmount winning_amount_in_league won_amount',
    'refund_amount refunded_amount payout adjusted_payout money_earned total_winnings',
    'winnings max_limit total_count total_squads total_joined_squads joined_squads',
    'total_bonus_joined_squads multipleEntries minimum_entries squadsWithBonus totalWinners',
    'max_squad_limit leagues_joined joined_leagues matches_played withdrawal_pending_count',
    'remaining_value_otp unreadArticles checkins_completed coupons_left redeemed_count',
    'redemption_count total_users_referred answer1_count answer2_count level xp points',
    'total_points user_points',
  ].flatMap((names) => names.split(' ')),
);

/**
 * The whole text must be a plain decimal: '-8.5' matches, but '1e3' and '.5' do not. An empty text
 * does not match either; `Number` would turn it into 0.
 */
const NUMBER = /^-?\d+(\.\d+)?$/;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/**
 * An answer whose amounts and counts can be compared and added. Other texts in their places, such as
 * "unlimited", stay.
 */
export function withNumbers(answer: unknown): unknown {
  // The results are dropped, because records inside the list are changed in place. Texts directly
  // in a list have no field name here and stay as they are.
  if (Array.isArray(answer)) answer.forEach(withNumbers);
  else if (isRecord(answer)) {
    for (const [name, value] of Object.entries(answer)) {
      // Nested records and lists are searched whatever their field is called; null and numbers
      // pass through unchanged. For example, { amount: '8.50', id: '7' } becomes { amount: 8.5,
      // id: '7' }.
      if (typeof value !== 'string') withNumbers(value);
      else if (NUMBERS.has(name) && NUMBER.test(value)) answer[name] = Number(value);
    }
  }
  // This is the same object that was passed in, so whoever else holds it sees the numbers too.
  return answer;
}
