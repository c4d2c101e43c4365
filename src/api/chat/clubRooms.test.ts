/*
 * Runs `ensureClubRoom` against the sandbox's chat for a club room that exists but lacks the user.
 */
import { clubRoomId } from '../../../sandbox/social/clubs';
import { setUpSignedInUser } from '../../../test/actionCreators';
import { ensureClubRoom } from './clubRooms';

const { sandbox, me } = setUpSignedInUser();

test('a club member who is missing in the room of the club is added', async () => {
  const { clubs, chat } = sandbox.world.social;
  const club = clubs.of(me())!;
  const { unread, id } = chat.room(clubRoomId(club))!;
  unread.delete(me().id);
  const chatUserId = chat.user(me().id)!.id;
  const others = unread.size;
  await ensureClubRoom({ chatUserId, userId: me().id, clubId: club.id });
  expect([unread.has(me().id), unread.size]).toEqual([true, others + 1]);
  // The same id shows that the user joined the existing room instead of getting a new one.
  expect(chat.room(clubRoomId(club))!.id).toBe(id);
});
