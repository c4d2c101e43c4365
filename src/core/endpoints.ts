/**
 * All URLs of the servers. Callers complete those that end with "=" or "/". Paths without a host
 * are for `getSportsEndpoint`, and those with `${…}` for `fillTemplate`.
 */
import { isProduction, servers } from './config';
import { formatClockTime } from './format/time';

export const USER_BASE_URL = servers.user.url;
export const CRICKET_BASE_URL = servers.match.url;
export const FOOTBALL_BASE_URL = CRICKET_BASE_URL;

/** Added to hosted files so that no cache returns an old version. Fixed until the app restarts. */
const loadTime = formatClockTime(new Date());

// User API: sign-in and profile
export const USER_DEVICE_INFO = `${USER_BASE_URL}/auth/user-app-version`;
export const REFRESH_TOKEN = `${USER_BASE_URL}/auth/refresh-token`;
export const CHANGE_PASSWORD = `${USER_BASE_URL}/auth/change-password`;
export const ADD_PASSWORD = `${USER_BASE_URL}/auth/add-password-ps`;
export const RESEND_EMAIL = `${USER_BASE_URL}/auth/resend-email`;
export const UPLOAD_PAN = `${USER_BASE_URL}/auth/pan-details`;
export const ADD_FCM = `${USER_BASE_URL}/auth/fcm/add-mobile-token`;
export const REMOVE_FCM = `${USER_BASE_URL}/auth/fcm/remove-mobile-token`;
export const CONTACT_US = `${USER_BASE_URL}/auth/contactus`;
export const GET_USER_STATS = `${USER_BASE_URL}/auth/user-stats`;
export const MOBILE_EXISTENCE = `${USER_BASE_URL}/auth/check_mobile_exists`;
export const LOGIN_WITH_PASSWORD = `${USER_BASE_URL}/auth/login-password`;
export const VERIFY_MOBILE = `${USER_BASE_URL}/auth/verify-otp`;
export const SEND_OTP = `${USER_BASE_URL}/auth/send-otp-new`;
export const CREATE_PROFILE = `${USER_BASE_URL}/auth/profile`;
export const EDIT_PROFILE_PS = `${USER_BASE_URL}/auth/profile-fields-update`;
export const GET_PROFILE = `${USER_BASE_URL}/auth/profile`;
export const CHECK_TEAM_NAME = `${USER_BASE_URL}/auth/verify-teamname`;
export const RESET_PASSWORD = `${USER_BASE_URL}/auth/reset-password`;
export const VERIFY_STATE = `${USER_BASE_URL}/auth/add-profile-fields-ps`;
export const CHANGE_THEME = `${USER_BASE_URL}/auth/update-preferences`;
export const V2_CHECK_TEAM_NAME = `${USER_BASE_URL}/auth/check-team-name-availability`;
export const V2_ADD_PROFILE_FIELDS = `${USER_BASE_URL}/auth/add-profile-fields-ps`;
export const V2_ADD_REFERRAL_CODE = `${USER_BASE_URL}/auth/add-referral-code`;
export const TRUECALLER_SIGNIN = `${USER_BASE_URL}/auth/truecaller-signin`;
export const RECENT_ACTIVITIES = `${USER_BASE_URL}/auth/recent-activities`;
export const VALIDATE_OTP = `${USER_BASE_URL}/auth/validate-otp`;
export const ADD_ACQUISITION_SOURCE = `${USER_BASE_URL}/auth/add-acquisition-source`;
export const UPDATE_USER_SOURCE = `${USER_BASE_URL}/update-user-source`;
export const INFLUENCER_LEADERBOARD = `${USER_BASE_URL}/auth/getPerqLeaderboard`;
export const KYC_PAN = `${USER_BASE_URL}/auth/pan-details-new`;
export const KYC_AADHAAR = `${USER_BASE_URL}/auth/address-details-upload`;
export const KYC_EMAIL_OTP = `${USER_BASE_URL}/auth/verify-email-otp`;
export const KYC_EMAIL = `${USER_BASE_URL}/auth/send-email-otp`;
export const KYC_PAN_EXTRACT = `${USER_BASE_URL}/auth/extract-pan-details`;
export const AADHAAR_KYC_INITIATE = `${USER_BASE_URL}/auth/request-idfy-verification`;
export const UPLOAD_AADHAR_OCR = `${USER_BASE_URL}/auth/upload-aadhaar-ocr`;

// User API: social, academy, share-and-earn, season and reward store
export const DAILY_CHECKIN_GAME = `${USER_BASE_URL}/social/daily-checkin-game`;
export const GET_FRIENDS_LIST = `${USER_BASE_URL}/social/friendrequest`;
export const SEARCH_FRIENDS = `${USER_BASE_URL}/social/friend/search`;
export const ALL_FRIENDS_LIST = `${USER_BASE_URL}/social/friends`;
export const SEND_LEAGUE_INVITE = `${USER_BASE_URL}/social/league/invite`;
export const UNFRIEND_RIVAL = `${USER_BASE_URL}/social/friendrequest/unfriend`;
export const REFERRAL_CODE = `${USER_BASE_URL}/social/referral`;
export const USER_PROFILE = `${USER_BASE_URL}/social/profile`;
export const CLAIM_XP = `${USER_BASE_URL}/social/claimxp`;
export const REWARDS = `${USER_BASE_URL}/social/rewards`;
export const ALL_NOTIFICATION = `${USER_BASE_URL}/social/notification`;
export const GET_PROFILE_STATS = `${USER_BASE_URL}/social/profile`;
export const DAILY_CHECKIN = `${USER_BASE_URL}/social/game-data`;
export const GET_BANNERS = `${USER_BASE_URL}/social/banners`;
export const CHAT_NOTIFICATION = `${USER_BASE_URL}/social/chat-notification`;
export const GET_LEAGUE_INVITES = `${USER_BASE_URL}/social/get-league-invites`;
export const GET_CLUB_LEAGUE_INVITES = `${USER_BASE_URL}/social/get-lobby-invites`;
export const GET_MUTUAL_LEAGUE_INVITES = `${USER_BASE_URL}/social/get-mutual-league-invites?invited_by=`;
export const RIVAL_LEADERBOARD = `${USER_BASE_URL}/social/leaderboard`;
export const CONTACT_CHECK = `${USER_BASE_URL}/social/contact-sync`;
export const LEAGUE_PAGE_CONTEST_BANNER = `${USER_BASE_URL}/social/contest-banners`;
export const DEPOSIT_OFFERS = `${USER_BASE_URL}/social/deposit-offers`;
export const ACADEMY_UNREAD_COUNT = `${USER_BASE_URL}/article/unread-articles?matchId=`;
export const POST_INFLUENCER_MEME = `${USER_BASE_URL}/share/add-user-card`;
export const GET_SEASON_MISSIONS = `${USER_BASE_URL}/season/season-missions`;
export const CLAIM_REWARDS = `${USER_BASE_URL}/season/claim`;
export const GET_REDEEM_PERQS_OFFERS = `${USER_BASE_URL}/rewards`;
export const GET_REDEEMED_OFFERS = `${USER_BASE_URL}/rewards/redeemed-items`;
export const PURCHASE_REDEEM_PERQS_OFFER = `${USER_BASE_URL}/rewards/purchase-reward`;

// User API: wallet, payouts and promo codes
export const GET_WALLET = `${USER_BASE_URL}/wallet/getwallet`;
export const ADD_MONEY = `${USER_BASE_URL}/wallet/addwallet`;
export const ADD_WALLET_MONEY = `${USER_BASE_URL}/wallet/add-money`;
export const VERIFY_ORDER = `${USER_BASE_URL}/wallet/verify?order_id=`;
export const TRANSACTION_PAGINATION = `${USER_BASE_URL}/wallet/gettransaction`;
export const GET_REFERRALS_STATUS = `${USER_BASE_URL}/wallet/getbonusstatus`;
export const SURPRISE_BONUS = `${USER_BASE_URL}/wallet/surprise-bonus`;
export const BONUS_TREE = `${USER_BASE_URL}/wallet/cashtree-bonus`;
export const GET_PERQS = `${USER_BASE_URL}/wallet/getwallet`;
export const CASHFREE_TOKEN = `${USER_BASE_URL}/wallet/generate-cft`;
export const UPI_VPA_EDIT = `${USER_BASE_URL}/wallet/update-upi`;
export const UPI_SAVED_GET = `${USER_BASE_URL}/wallet/get-upi`;
export const UPI_VALIDATION = `${USER_BASE_URL}/wallet/validate-upi-upa`;
export const GET_TDS_INFO = `${USER_BASE_URL}/payments/get-tds-info`;
export const GET_PAYMENT_METHODS = `${USER_BASE_URL}/payments/payment-methods`;
export const INITIATE_PAYMENT = `${USER_BASE_URL}/payments/initiate-withdrawal`;
export const VERIFY_OTP_WITHDRAW = `${USER_BASE_URL}/payments/verify-otp-and-withdraw`;
export const ADD_UPI_WITHDRAWAL_ACCOUNT = `${USER_BASE_URL}/payments/add-vpa`;
export const UNLINK_WITHDRAWAL_ACCOUNT = `${USER_BASE_URL}/payments/unlink-payment-method`;
export const ADD_BANK_WITHDRAWAL_ACCOUNT = `${USER_BASE_URL}/payments/add-bank`;
export const ADD_BENEFICIARY = `${USER_BASE_URL}/withdrawal/addbeneficiary`;
export const REQUEST_TRANSFER = `${USER_BASE_URL}/withdrawal/request-transfer`;
export const UNLINK_BANK_ACCOUNT = `${USER_BASE_URL}/withdrawal/unlink-bank`;
export const KYC_IFSC = `${USER_BASE_URL}/withdrawal/ifsc`;
export const KYC_BANK = `${USER_BASE_URL}/withdrawal/addbeneficiary-new`;
export const KYC_BANK_VERIFICATION = `${USER_BASE_URL}/withdrawal/verify-account-details`;
export const AADHAR_SEND_OTP = `${USER_BASE_URL}/withdrawal/send-aadhaar-otp`;
export const AADHAR_VERIFY_OTP = `${USER_BASE_URL}/withdrawal/verify-aadhaar-otp`;
export const VERIFY_UPI = `${USER_BASE_URL}/withdrawal/verify-upi-vpa`;
export const CHECK_REFERRAL_AMOUNT_STATUS = `${USER_BASE_URL}/withdrawal/check-referral-amount-status`;
export const UPI_SEND_OTP = `${USER_BASE_URL}/withdrawal/request-otp-verification`;
export const GET_PROMO_CODES = `${USER_BASE_URL}/promocode`;
export const CHECK_PROMO_AVAILABILITY = `${USER_BASE_URL}/promocode/check`;
export const APPLY_PROMO_CODE = `${USER_BASE_URL}/promocode/applycode`;
export const MODIFY_PROMO_CODE = `${USER_BASE_URL}/promocode/modify`;
export const USER_FEEDBACK_PROMO_CODE = `${USER_BASE_URL}/promocode/offer-feedback`;

// User API: clubs
export const GET_ALL_CLUBS = `${USER_BASE_URL}/clubs`;
export const CREATE_CLUB = `${USER_BASE_URL}/clubs`;
export const SEARCHED_CLUB = `${USER_BASE_URL}/clubs/search`;
export const CLUB_DETAILS = `${USER_BASE_URL}/clubs/club-detail`;
export const CLUB_INVITE = `${USER_BASE_URL}/clubs/invites`;
export const REQUEST_TO_JOIN_CLUB = `${USER_BASE_URL}/clubs/user-join`;
export const PENDING_REQUESTS = `${USER_BASE_URL}/clubs/club-invites`;
export const ACCEPT_OR_REJECT_REQUEST = `${USER_BASE_URL}/clubs/club-invites`;
export const USER_ACCEPT_OR_REJECT_REQUEST = `${USER_BASE_URL}/clubs/user-accept`;
export const LEAVE_CLUB = `${USER_BASE_URL}/clubs/leave`;
export const EDIT_CLUB = `${USER_BASE_URL}/clubs/`;
export const USER_CLUB = `${USER_BASE_URL}/clubs/details`;
export const USER_CLUB_INVITES = `${USER_BASE_URL}/clubs/user-invites`;
export const RIVAL_CLUB_INVITES = `${USER_BASE_URL}/clubs/club-users-list`;
/** Always uses the production server. */
export const COMPARE_CLUBS = `${servers.productionUser.url}/clubs/compare_clubs`;
export const CHECK_CLUB_NAME = `${USER_BASE_URL}/clubs/club-name-check`;
export const KICK_MEMBERS = `${USER_BASE_URL}/clubs/kick-player`;
export const GET_CLUBTALK_USER = `${USER_BASE_URL}/clubs/get-clubtalk-users`;
export const GET_CLUBTALK_JOIN = `${USER_BASE_URL}/clubs/create-join-clubtalk`;
export const GET_CLUBTALK_TOKEN = `${USER_BASE_URL}/clubs/generate-token`;
export const GET_CLUBTALK_LEAVE = `${USER_BASE_URL}/clubs/leave-clubtalk`;

// Match API
export const MATCH_DATA_BY_MATCH_ID = `${CRICKET_BASE_URL}/matches/`;
export const LEAGUE_OFFER = `${CRICKET_BASE_URL}/matches/offers`;
export const GET_LIVE_MATCHES_LIST = `${CRICKET_BASE_URL}/matches/past-matches`;
export const GET_UPCOMING_MATCHES_LIST = `${CRICKET_BASE_URL}/matches/upcoming-matches`;
export const LEAGUES_BY_MATCH_ID = `${CRICKET_BASE_URL}/leagues?match_id=`;
export const JOINED_LEAGUES_BY_MATCH_ID = `${CRICKET_BASE_URL}/leagues/myleagues?match_id=`;
export const INDIVIDUAL_LEAGUES_BY_ID = `${CRICKET_BASE_URL}/leagues/`;
export const GET_JOIN_LEAGUE_DETAILS = `${CRICKET_BASE_URL}/leagues/`;
export const JOIN_LEAGUE_MULTPLE_SQUAD = `${CRICKET_BASE_URL}/leagues/join-multiple`;
export const REJOIN_H2H_LEAGUE = `${CRICKET_BASE_URL}/leagues/re-join`;
export const GET_BLOGGER_FREE_CONTEST = `${CRICKET_BASE_URL}/leagues/bloggerleague`;
export const CREATE_BLOGGER_LEAGUE = `${CRICKET_BASE_URL}/leagues/create-blogger-contest`;
export const CREATE_AUTOSCALE_LEAGUE = `${CRICKET_BASE_URL}/leagues/autoscalingleague`;
export const GET_INVITED_LEAGUES = `${CRICKET_BASE_URL}/leagues/invited-leagues?match_id=`;
export const COMPARE_TEAM = `${CRICKET_BASE_URL}/leagues/compare-teams`;
export const GET_BOSS_LEAGUE = `${CRICKET_BASE_URL}/leagues/celebrity-league`;
export const JOIN_BOSS_LEAGUE = `${CRICKET_BASE_URL}/leagues/celebrity-league`;
export const TEAM_VOTE = `${CRICKET_BASE_URL}/leagues/team-voting`;
export const LEAGUE_PDF = `${CRICKET_BASE_URL}/leagues/league-stats?league_id=`;
export const GET_MY_SQUADS_BY_MATCH_ID = `${CRICKET_BASE_URL}/squad?match_id=`;
export const PLAYERS_BY_MATCH_ID = `${CRICKET_BASE_URL}/squad/players?match_id=`;
export const GET_PLAYER_STATS = `${CRICKET_BASE_URL}/squad/stats?match_id=`;
export const GET_LIVE_SCORE = `${CRICKET_BASE_URL}/live/get-livescore?match_id=`;
export const GET_MY_SERIES_RANK = `${CRICKET_BASE_URL}/events/my-rank`;
export const GET_EVENTS_LIST = `${CRICKET_BASE_URL}/events/leaderboard`;
export const LEADER_BOARD_RANK = `${CRICKET_BASE_URL}/events/match-leaderboard-ranks`;
export const NEW_LEADERBOARD_LIST = `${CRICKET_BASE_URL}/leaderboard`;
export const LEADERBOARD_DATA_BY_ID = `${CRICKET_BASE_URL}/leaderboard`;
export const LEADERBOARD_CLUB = `${CRICKET_BASE_URL}/leaderboard/club_leaderboard`;

// Match API: paths without a host
export const GET_USER_LEAGUES = '/leagues/userleagues?upcoming=true';
export const GET_LEAGUES_BY_MATCH_ID = '/leagues?match_id=';
export const GET_MY_JOINED_LEAGUES_BY_MATCH_ID = '/leagues/myleagues?match_id=';
export const CREATE_LEAGUE = '/leagues';
export const SWITCH_SQUADS = '/leagues/myleagues';
export const GET_LEAGUE_BY_CODE = '/leagues/';
export const JOIN_LEAGUE = '/leagues/myleagues';
export const REJOIN_LEAGUE = '/leagues/re-join';
export const GET_SQUADS_BY_LEAGUE_ID = '/leagues/${league_id}/squads';
export const GET_PLAYERS_BY_EVENT_AND_MATCH_ID = '/squad/players?match_id=${match_id}';
export const CREATE_SQUAD = '/squad';
export const GET_GROUP_PDF =
  '/groups/group-stats?group_a_id=${ground_a_id}&group_b_id=${group_b_id}';
export const CREATE_GROUP_LEAGUE = '/groups';
export const GET_GROUP_SQUADS_BY_LEAGUE_ID = '/groups/squads';

// Event and survey services, the same in every build
export const CREATE_USER_EVENT = `${servers.event.url}/create-user-event`;
export const ADD_INFLUENCER_EVENT = `${servers.influenceEvent.url}/add-influence-event`;
export const SURVEY = `${servers.survey.url}/question?survey_id=`;
export const GET_USER_SURVEY = `${servers.surveyAnswers.url}/user-survey`;
export const POST_USER_RESPONSE = `${servers.surveyAnswers.url}/user-response`;
export const PUT_SURVEY_IGNORED = `${servers.surveyAnswers.url}/user-survey/survey_ignored`;

// Hosted files
const files = servers.productionFiles.url;
const testFiles = servers.testFiles.url;
export const APP_VERSION_FILE = `${files}/androidapk/verison/appversion.json`;
export const GET_RESTRICTED_STATES = `${files}/androidapk/restricted_states/restricted_states.json`;
export const GET_BLOGGER_BANNER = `${files}/bloggers/banners.json?query=${loadTime}`;
export const GET_BLOGGER_LEAGUES_BREAKUP = `${files}/bloggers/breakups.json?query=${loadTime}`;
export const GET_AUTOSCALE_LEAGUES_BREAKUP = `${testFiles}/autoScalingBreakup/autoScaleBreakup.json?query=${loadTime}`;
export const GET_PRIVATE_LEAGUE_BREAKUP = `${testFiles}/bloggers/privateLeagueBreakups.json?query=${loadTime}`;
export const GET_MATCH_PLAYER_STATS = `${files}/pointstats/`;
export const GET_FOOTBALL_MATCH_PLAYER_STATS = `${files}/pointstats/football`;
export const GET_KABADDI_MATCH_PLAYER_STATS = `${isProduction ? files : testFiles}/pointstats/kabaddi`;
export const GET_MATCH_FEEDS = `${files}/match-feeds/`;
export const PENDING_TRANSACTION_QUESTIONS = `${files}/options/transaction_pending_questions.json`;
export const INFLUENCER_POST = `${files}/influencer/influencers_post.json`;
export const INFLUENCER_SHARE_ACTIONS = `${files}/influencer/influencer_share_actions.json`;
export const ZVT_INFO_FILE = `${files}/zvtimages/info/zvt_info.json`;
export const BALL_GAME_PAGE = `${files}/dailycheckin/game/headball/index.html`;
export const DUCK_SOUND = `${files}/dailycheckin/duck_beta_daily_checkin.mp3`;
export const MESSAGE_REACTIONS_FILE = `${files}/messageReactions/reactions.json`;
export const GIF_RESTRICTION_FILE = `${files}/Chat/gifRestriction.json`;
export const BANNED_USERS_FILE = `${files}/blocked-users/users.json`;

/** Fills in a path such as "/leagues/${league_id}/squads". Values are URL-encoded. */
export function fillTemplate(template: string, values: Record<string, string | number>): string {
  return template.replace(/\$\{(\w+)\}/g, (place, name: string) =>
    name in values ? encodeURIComponent(values[name]!) : place,
  );
}
