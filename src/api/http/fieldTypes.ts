/**
 * Fields that contain numbers. Some servers send them as strings, which `normalizeResponse`
 * converts. The type check reports fields of records that are missing here.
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

/**
 * Fields that contain booleans, which some servers send as 1 and 0. The type check reports missing
 * ones, too.
 */
const BOOLEANS = [
  // Matches and players.
  'playing_xi_added is_unconfirmed_xi impact_player_enabled is_points_verified in_review is_ipl',
  'is_playing is_substitute is_extra_player previous_played player_stats_available form',
  // Leagues and payments.
  'isConfirmed winnings_adjustable revival_league multipleEntryAllowed is_mega_league new_user_league',
  'is_expandable nft_reward is_cancelled is_won is_payment_done is_rejoin isAlreadyJoined',
  'is_applied is_applicable bonus_offers_allowed deposit_service_stopped first_deposit_bonus_added',
  'is_open is_active withdrawals_pending acknowledged gst_regulation_enabled',
  // Users.
  'phone_verified email_verified aadhaar_verified profile_created is_password_availabe is_pan_uploaded',
  'beneficiary_added break_added league_joined is_active_blogger is_blogger rivalRequests leagueInvites chat',
  'is_user_blocked restricted is_deactivated signup_service_stopped state_restriction age_restriction',
  'available has_club is_users_club is_friend is_request_sent_by_user',
  // Rewards, offers and surveys.
  'is_completed xp_claimed is_rewarded completed enable_checkin maximumReward zvt_banner_enabled',
  'onlyAndroid repeat disableInDashboard feedback_required is_text hidden disabled',
  // Not covered by the type check: the end of a session, and the version file.
  'token_expired serverMaintenance breakMaintenance user_experior_enabled show_help_desk_query',
  'redirect_to_web new_cricket_squad_selection_criteria',
] as const;

const splitNames = (lines: readonly string[]): ReadonlySet<string> =>
  new Set(lines.flatMap((line) => line.split(' ')));

export const numericFields = splitNames(NUMBERS);
export const booleanFields = splitNames(BOOLEANS);

type SplitWords<Line> = Line extends `${infer Word} ${infer Rest}` ? Word | SplitWords<Rest> : Line;
type NumberName = SplitWords<(typeof NUMBERS)[number]>;
type BooleanName = SplitWords<(typeof BOOLEANS)[number]>;

/** The kind of a field, or of the items in its list. `number | string` fits both lists. */
type FieldKind<T> = T extends readonly (infer Item)[]
  ? FieldKind<Item>
  : T extends null | undefined
    ? never
    : T extends number
      ? 'number'
      : T extends boolean
        ? 'boolean'
        : string extends T
          ? 'text'
          : 'other';

/** The kinds that a field with this name must not have. */
type WrongKind<Name> = Name extends NumberName
  ? 'text' | 'boolean'
  : Name extends BooleanName
    ? 'text' | 'number'
    : 'number' | 'boolean';

/** The fields of T, also nested ones, that contradict the lists above. */
type MisdeclaredField<T> = T extends readonly (infer Item)[]
  ? MisdeclaredField<Item>
  : T extends object
    ? {
        [Name in keyof T]-?:
          | ([FieldKind<T[Name]>] extends [WrongKind<Name>] ? Name : never)
          | MisdeclaredField<T[Name]>;
      }[keyof T]
    : never;

/** Accepts T only if the lists above are right about its fields. */
export type HasKnownFieldTypes<T> = [MisdeclaredField<T>] extends [never]
  ? unknown
  : `fieldTypes.ts is wrong about ${MisdeclaredField<T> & string}`;
