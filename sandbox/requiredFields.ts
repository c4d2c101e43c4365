/*
 * Stops requests that lack required fields before a route's handler sees them. A table lists field
 * names, separated by spaces, under the method and the registered path, and a single preHandler
 * hook compares that list with the parsed body. Only the presence of a field counts; its type and
 * value play no part here. Routes without an entry pass, and so do requests with the opt-out
 * header.
 */
import type { FastifyInstance } from 'fastify';
import { refuse } from './http';

/**
 * The fields that the real servers require, even if the sandbox doesn't read them. Their values may
 * be empty.
 */
const requiredFields: Readonly<Record<string, string>> = {
  'POST /user/auth/check_mobile_exists': 'mobile_number disable_otp deviceId ps',
  'POST /user/auth/send-otp-new': 'mobile_number ps',
  'POST /user/auth/verify-otp': 'otp mobile_number ps',
  'POST /user/auth/validate-otp': 'otp mobile_number ps',
  'POST /user/auth/reset-password': 'otp mobile_number password ps',
  'POST /user/auth/login-password': 'mobile_number password',
  'POST /user/auth/truecaller-signin': 'signatureAlgorithm payload signature',
  'POST /user/auth/change-password': 'old_password new_password',
  'POST /user/auth/fcm/add-mobile-token': 'token is_ios deviceId',
  'PUT /user/auth/fcm/remove-mobile-token': 'token is_loggedout',
  'POST /user/auth/user-app-version': 'version device os',
  'PUT /user/auth/profile': 'email name gender state dob',
  'POST /user/auth/profile-fields-update': 'email name gender state dob',
  'POST /user/auth/update-preferences': 'theme preferences',
  'POST /user/auth/pan-details-new': 'file_name dob pan_name pan_number pan_photo isKYCManual',
  'POST /user/auth/address-details-upload':
    'aadhar_number state address_photo_front address_photo_back address_photo_front_file_name address_photo_back_file_name',

  'POST /user/wallet/addwallet': 'amount from_screen sport_type',
  'POST /user/wallet/add-money': 'amount source',
  'POST /user/wallet/surprise-bonus': 'bonus_ref_id amount',
  'POST /user/payments/add-bank': 'name bankAccount ifsc',
  'POST /user/payments/initiate-withdrawal': 'beneId amount',
  'POST /user/payments/verify-otp-and-withdraw': 'beneId amount otp',
  'POST /user/withdrawal/addbeneficiary-new':
    'file_name name bankAccount ifsc state bank_photo ignore_verification',
  'POST /user/withdrawal/verify-account-details': 'initiate_verification is_playstore_build',
  'POST /user/promocode/applycode': 'promo_code league_id match_id league_type entry_fee',

  'POST /match/squad': 'squad captain_id vice_captain_id match_id event_id',
  'PUT /match/squad': 'squad captain_id vice_captain_id match_id event_id user_team_id',
  'POST /match/leagues':
    'name match_id squad_id entry_fee winning_amount max_limit multiple_squad_allowed winning_criteria',
  'POST /match/leagues/join-multiple': 'match_id squad_id league_id',
  'POST /match/leagues/re-join': 'match_id squad_id league_id',
  'PUT /match/leagues/myleagues': 'league_team_id squad_id from_id',
  'POST /match/leagues/team-voting': 'question_id answer user_id match_id',
  'PUT /match/leagues/team-voting': 'question_id answer user_id match_id',

  'POST /user/social/friendrequest': 'id senderId largeIcon screenData',
  'PUT /user/social/friendrequest': 'id status largeIcon screenData',
  'POST /user/social/league/invite': 'user_ids club_id all_selected league_id invite_lobby',
  'POST /user/social/notification': 'id all',
  'POST /user/social/daily-checkin-game': 'score repeat',
  'POST /user/social/chat-notification':
    'user_ids message team_name chatroom_id chattype largeIcon',
  'POST /user/clubs': 'club_name description permission file_name is_base64 dp',
  'PUT /user/clubs/': 'club_id description',
  'POST /user/clubs/invites': 'club_id user_ids clubname largeIcon',
  'PUT /user/clubs/leave': 'club_id user_id',
  'POST /user/clubs/user-join': 'user_id club_id largeIcon',
  'PUT /user/clubs/club-invites': 'status user_id club_id',
  'PUT /user/clubs/user-accept': 'status user_id club_id',
  'POST /user/clubs/generate-token': 'user_id channel',
  'POST /user/clubs/create-join-clubtalk': 'userId clubId club largeIcon clubName',
  'POST /user/clubs/leave-clubtalk': 'userId clubId',
};

/**
 * Requests with this header may leave out required fields. Tests use it for requests that they
 * write themselves.
 */
export const partialBodyHeader = 'x-by-hand';

/** Refuses incomplete requests of the app, as the real servers do. */
export function requireFields(app: FastifyInstance): void {
  // The check needs the parsed body, which exists at preHandler but not yet at onRequest.
  app.addHook('preHandler', async ({ method, routeOptions, headers, body }) => {
    // Any non-empty header value skips the check, even "false" or "0". An empty value doesn't.
    if (headers[partialBodyHeader]) return;
    // `routeOptions.url` is the registered pattern, not the address that was sent, so query
    // strings and ids in the path don't matter. A key must equal that pattern to the character,
    // including the final slash of "PUT /user/clubs/". Without an entry the list is empty, and
    // nothing can be missing.
    const names = requiredFields[`${method} ${routeOptions.url}`]?.split(' ') ?? [];
    // `Object(body)` turns undefined or null into an empty object, so a request without a body
    // lacks all listed fields instead of making `hasOwn` throw. For "beneId amount", the body {
    // beneId: '' } leaves "amount": the empty value counts as present.
    const missing = names.filter((name) => !Object.hasOwn(Object(body), name)).join(', ');
    // An empty string means that nothing is missing. Names keep the order of the table: verify-otp
    // with only an otp is told "The request has no mobile_number, ps."
    if (missing) refuse(400, 'Something is missing', `The request has no ${missing}.`);
  });
}
