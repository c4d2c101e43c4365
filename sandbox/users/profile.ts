/*
 * Builds the two views of a user that the app receives: a short summary for sign-in responses and
 * the full profile. The profile starts from the stored details, lays the summary over them and
 * then adds figures calculated from the user list and the ledger. Nothing is stored here, so each
 * call reflects the current state.
 */
import type { UserData } from '../../src/core/records/user';
import type { World } from '../world';
import type { User } from './users';

/** Part of each response to a sign-in. The app distinguishes null (missing) from empty strings. */
export const summaryOf = (user: User) => ({
  id: user.id,
  user_id: user.id,
  mobile_number: user.mobileNumber,
  phone_verified: true,
  profile_created: user.profileCreated,
  is_password_availabe: user.password !== '',
  team_name: user.teamName || null,
  profile_photo_small: user.photo || null,
  state: user.details.state ?? null,
  level: user.level,
  theme: user.details.theme ?? 'dark',
});

/** The real servers write line breaks like this, and the app replaces them. */
const newLine = "${'\n'}";

/**
 * Only `newLine` and the image URLs are filled in here. The names in double braces are plain text
 * and leave the server as they stand.
 */
const shareTemplates = (world: World): UserData['share_template'] => ({
  invite_friend: {
    title: 'Play with me on Zorvani',
    message: 'Join me on Zorvani with my code {{referral_code}}, and we both get a bonus.',
    image_url: world.file('share/invite.png'),
  },
  league_invite: {
    title: 'Beat my squad',
    message:
      'Beat me on {{match_name}}{{winning_amount}}! Join my league with the code {{league_code}}.',
  },
  league_winning: {
    title: 'I won on Zorvani',
    message: `I won ₹{{winning_amount}} on {{match_name}}!${newLine}Play with my code {{referral_code}}.${newLine}See you there!`,
    image_url: world.file('share/winning.png'),
  },
  surprise_gift: {
    title: 'A lucky card',
    message: `Zorvani gave me ₹{{amount}} in a lucky card.${newLine}Get yours with my code {{referral_code}}.`,
    image_url: world.file('share/gift.png'),
  },
});

export const minWithdraw = 100;

/** Contains private data: for the user's own app only. */
export function profileOf(world: World, user: User): UserData & { theme?: string } {
  // `referredBy` holds the id of the referrer, so finding the referred users takes a pass over all
  // users.
  const referred = world.users.all().filter(({ referredBy }) => referredBy === user.id);
  // One posting of this type is enough. The result appears twice in the response.
  const leagueJoined = world.ledger
    .postings(user.id)
    .some(({ transaction_type }) => transaction_type === 'JoinedContest');
  // The amount is kept on each referred user, not on the referrer: two users with 50 and 25 give
  // 75. Without referrals, the initial 0 is the result.
  const earned = referred.reduce((sum, { earnedForReferrer }) => sum + earnedForReferrer, 0);
  // The order matters, since later fields replace earlier ones. The summary turns an empty name,
  // photo or state into null, and the lines after it restore empty strings.
  return {
    ...user.details,
    ...summaryOf(user),
    team_name: user.teamName,
    profile_photo_small: user.photo,
    profile_photo_large: user.photo,
    state: user.details.state ?? '',
    xp: user.xp,
    referred_by: user.referredBy ? world.users.get(user.referredBy)?.teamName : undefined,
    total_referral_bonus: earned,
    ref_bonus_earned: earned,
    league_joined: leagueJoined,
    minWithdraw,
    withdrawal_progress: {
      amount: world.ledger.balance(user.id).winnings,
      aadhaar_verified: user.details.aadhar_status === 'Verified',
      league_joined: leagueJoined,
    },
    share_template: shareTemplates(world),
  };
}
