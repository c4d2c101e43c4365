import { body, refuse, requireUser } from '../http';
import type { RouteGroup } from '../sandbox';
import { privateRoomId } from './chat/rooms';
import { clubRoomId, recordOf } from './clubs';
import { push } from './notifyUser';
import { requireNamedUsers } from './people';

/**
 * Sends a chat message to the phones of the other users. Fields like `userId` and `friendId` are
 * filled here: on the receiver's phone, "user" and "friend" are swapped.
 */
export const chatNotificationRoutes: RouteGroup = (app, sandbox) => {
  app.post('/user/social/chat-notification', (request) => {
    const user = requireUser(request);
    const fields = body(request);
    const { chat, clubs } = sandbox.world.social;
    const tag = fields.text('chatroom_id');
    const others = requireNamedUsers(request, fields, 'user_ids').filter((other) => other !== user);
    const message = {
      type: 'chat',
      title: user.teamName,
      body: fields.text('message'),
      largeIcon: user.photo,
      tag,
    };

    const club = clubs.of(user);
    if (club && tag === clubRoomId(club)) {
      if (others.some((other) => !club.members.includes(other))) {
        refuse(403, 'Not allowed', 'Only members hear of the messages in a club.');
      }
      const { club_name: clubName, dp: clubIcon, members = [] } = recordOf(club);
      const participants = members.map(({ id }) => id);
      for (const other of others) {
        push(sandbox, other, { ...message, clubName, clubIcon, participants });
      }
      return {};
    }

    const [other] = others;
    if (!other || others.length > 1 || tag !== privateRoomId(user, other)) {
      return refuse(403, 'Not allowed', 'This is not your chat.');
    }
    push(sandbox, other, {
      ...message,
      userId: other.id,
      friendId: user.id,
      myxp: other.level,
      friendxp: user.level,
      myGraphqlId: chat.user(other.id)?.id,
      friendGraphqlId: chat.user(user.id)?.id,
      profile_photo_small: other.photo,
      friendTeamName: user.teamName,
    });
    return {};
  });
};
