/** Amounts, counts and points by the names of their fields. The servers send some of them as texts. */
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
    'total_points user_points event_player_credit event_total_points picked_by picked_as_c',
    'picked_as_vc point_home point_away earnings rank percentage winning_amount_percent',
    'winners_percent winnersPercentage extraWinningsPercentage discount deposit_bonus min_bonus',
    'max_bonus total_offers_worth xp_earned xp_for_last_level xp_for_next_level',
    'reward_for_this_level battles_joined series_played squad_battles_created squad_battles_won',
    'friend_points rival_points highestScore latestScore user_progress season_progress',
    'seasonProgress total_rewards_earned total_xp_earned total_cash_earned total_perq_earned',
    'team1_goals team2_goals views unread value reward',
  ].flatMap((names) => names.split(' ')),
);

const NUMBER = /^-?\d+(\.\d+)?$/;

/** Fields where null says something else than "none". */
const TELLING_NULL = new Set(['extraWinningsPercentage']);

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

/** Nothing, as some servers write it: null, or an empty record in the place of an empty list. */
const isNone = (value: unknown): boolean =>
  value === null || (isRecord(value) && !Array.isArray(value) && Object.keys(value).length === 0);

function readField(name: string, value: unknown): unknown {
  if (isNone(value)) return value === null && TELLING_NULL.has(name) ? null : undefined;
  if (typeof value !== 'string') return readParts(value);
  return NUMBERS.has(name) && NUMBER.test(value) ? Number(value) : value;
}

function readParts(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter((part) => !isNone(part)).map(readParts);
  if (isRecord(value)) {
    for (const [name, field] of Object.entries(value)) value[name] = readField(name, field);
  }
  return value;
}

/**
 * An answer as the app reads it, whichever server has written it. What is none is undefined, so that
 * defaults hold for it; its key stays, and takes away what was known before. Amounts and counts can be
 * compared and added, while other texts in their places, such as "unlimited", stay. An answer that is
 * null as a whole counts as the empty body that others send.
 */
export const readAnswer = (answer: unknown): unknown => (answer === null ? '' : readParts(answer));
