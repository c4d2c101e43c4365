/**
 * The numbers that the app counts with, by their names: some servers send them as texts. Whoever asks for a record
 * with a number that is missing here is told its name by the type check.
 */
const NUMBERS = [
  'amount amount1 amount2 total_amount bonus_amount unutilized_amount withdrawal_amount wallet_total_amount',
  'wallet_bonus_amount wallet_unutilized_amount wallet_withdrawal_amount transaction_amount',
  'deposit_amount min_amount deposit_amount_min deposit_amount_max minWithdraw perq reward_cost',
  'gst_deducted tds_deducted tax_liability pending_tax_liability net_winnings',
  'winnings_from_leagues total_worth freebies_used signup_bonus referral_bonus',
  'signup_bonus_earned remaining_signup_bonus total_referral_bonus total_referral_bonus_earned',
  'ref_bonus_earned entry_fee winning_amount adjusted_winning_amount totalWinningAmount',
  'winning_amount_in_league won_amount refund_amount refunded_amount payout adjusted_payout',
  'money_earned total_winnings winnings',
  'max_limit total_count total_squads total_joined_squads joined_squads',
  'total_bonus_joined_squads multipleEntries minimum_entries squadsWithBonus nthFreeSquads',
  'nThSquad squad_position totalWinners max_squad_limit squad leagues_joined joined_leagues',
  'league_winning_done match_played matches_played withdrawal_pending_count remaining_value_otp',
  'unreadArticles checkins_completed coupons_left redeemed_count redemption_count',
  'total_users_referred invites answer1_count answer2_count read views unread reactionId',
  'is_video permission',
  'level admin_level xp points total_points user_points event_player_credit event_total_points',
  'picked_by picked_as_c picked_as_vc earnings rank from to percentage winning_amount_percent',
  'winners_percent winnersPercentage extraWinningsPercentage discount deposit_bonus min_bonus',
  'max_bonus total_offers_worth xp_earned xp_for_last_level xp_for_next_level',
  'reward_for_this_level battles_joined series_played squad_battles_created squad_battles_won',
  'friend_points rival_points highestScore latestScore latest user_progress season_progress',
  'seasonProgress total_rewards_earned total_xp_earned total_cash_earned total_perq_earned',
  'cash_earned perq_earned reward reward_count value',
  'score wkts runs balls fours sixes maiden wickets duck_out run_bonus_points',
  'batting_strikerate bowling_economy team1_goals team2_goals',
  'total ongoal possessiontime fouls yellowcards redcards offsides corners game_state',
  'point_home point_away totalpoint raidtotal tackletotalpoint allouts superraid extrapoint',
  'supertackles',
] as const;

export const numberNames: ReadonlySet<string> = new Set(NUMBERS.flatMap((line) => line.split(' ')));

type Words<Line> = Line extends `${infer Word} ${infer Rest}` ? Word | Words<Rest> : Line;
type NumberName = Words<(typeof NUMBERS)[number]>;

/** What a field holds, or each item of its list. One that may be a number or a text is read as it comes. */
type Kind<T> = T extends readonly (infer Item)[]
  ? Kind<Item>
  : T extends null | undefined
    ? never
    : T extends number
      ? 'number'
      : string extends T
        ? 'text'
        : 'other';

/** The names of fields, in T and in what it holds, about which the list above is wrong. */
type Misread<T> = T extends readonly (infer Item)[]
  ? Misread<Item>
  : T extends object
    ? {
        [Name in keyof T]-?:
          | ([Kind<T[Name]>] extends [Name extends NumberName ? 'text' : 'number'] ? Name : never)
          | Misread<T[Name]>;
      }[keyof T]
    : never;

/** A record that is read as it is declared: `get<T extends Readable<T>>`. */
export type Readable<T> = [Misread<T>] extends [never]
  ? unknown
  : `numberNames.ts is wrong about ${Misread<T> & string}`;
