import type { ChatPerson } from '../../../api/chat/users';
import type { ClubInviteRecord, LeagueInviteRecord } from '../../../core/records/social';
import type { ChatEntry } from './entries';

/** Converts the challenges between two users to messages of their chat. */
export const challengeEntries = (
  invites: readonly LeagueInviteRecord[],
  chatId: string,
): ChatEntry[] =>
  invites.flatMap((invite) => {
    const { data, created_at: createdAt = '', team_name: teamName, level } = invite;
    const {
      invited_by: inviter,
      league_id: leagueId,
      profile_photo_small: profilePicture,
    } = data ?? {};
    // `user_id` may be the invited user. In private leagues, it is the league's creator.
    const invitee = invite.owner_type === 'user_created' ? inviter : (invite.user_id ?? inviter);
    if (![inviter, invitee].every((id) => chatId.split('_').includes(String(id)))) return [];
    return {
      // The record's id may be the inviting user's, so that several invitations have the same.
      id: `challenge ${inviter} ${leagueId} ${createdAt}`,
      chatId,
      senderId: Number(inviter),
      type: 'invite',
      content: '',
      createdAt,
      userDetails: [{ teamName, profilePicture, xp: level }],
      challenge: invite,
    };
  });

export function clubInviteEntry(
  invite: ClubInviteRecord,
  captain: ChatPerson,
  chatId: string,
): ChatEntry {
  const { teamName, profilePicture, xp } = captain;
  return {
    id: `club ${invite.id}`,
    chatId,
    senderId: Number(invite.admin_id),
    type: 'club',
    content: '',
    createdAt: invite.updated_at ?? '',
    userDetails: [{ teamName, profilePicture, xp }],
    clubInvite: invite,
  };
}
