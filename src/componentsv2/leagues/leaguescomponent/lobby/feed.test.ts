/*
 * Checks the pure helpers that read a feed post: its media, its preview, the match added to a
 * challenge, and bans. Each table row changes only the fields that matter, and `post` fills in the
 * rest.
 */
import type { ChatMessage } from '../../../../api/chat/messages';
import {
  addMatchToChallenges,
  getMessagePreview,
  getPostImage,
  getPostVideo,
  isBanned,
} from './feed';

/**
 * The default `chatId` is a room id, which `getPostImage` must not take for a picture. A row gets
 * an image only by replacing it.
 */
const post = (more: Partial<ChatMessage>): ChatMessage => ({
  id: '1',
  chatId: '7_1_match',
  senderId: 0,
  type: 'feed',
  content: '',
  createdAt: '',
  ...more,
});
const picture = 'https://files.example/toss.png';
const video = 'https://files.example/toss.mp4';

// The last item of a row is the expected image, then the expected video. The link row has the same
// URLs as the video row, so only `feed_type` makes the difference.
test.each<[string, Partial<ChatMessage>, (string | undefined)[]]>([
  ['without media', {}, [undefined, undefined]],
  ['with an image', { chatId: picture }, [picture, undefined]],
  ['with a video', { chatId: picture, replyTo: video }, [picture, video]],
  ['with a link', { chatId: picture, replyTo: video, feed_type: 'url' }, [picture, undefined]],
])('a post %s has the right image and video', (_, more, media) => {
  expect([getPostImage(post(more)), getPostVideo(post(more))]).toEqual(media);
});

/**
 * The previews are made for user 5. Sender 4 is therefore shown by team name, and the row with
 * sender 5 as "You".
 */
const news = { id: '3', senderId: 4, userDetails: [{ teamName: 'Leela' }] };
test.each<[string, Partial<ChatMessage> | undefined, string, string]>([
  [
    'a ball',
    { feed_type: 'commentry', chatId: '4.2&runs', content: 'Four!' },
    '4.2 Overs',
    'Four!',
  ],
  ['the coach', { feed_type: 'toss', content: 'A bats.' }, 'Mentoro', 'A bats.'],
  ['a challenge', { ...news, type: 'invite', content: '{}' }, 'Leela', '✉️ Sent an Invitation!'],
  ['a GIF of the user', { ...news, senderId: 5, type: 'gif' }, 'You', '🖼️ Sent a GIF'],
  ['an empty lobby', undefined, 'Mentoro', 'Get Ready Folks!'],
])('the preview of %s has a title and a line', (_, message, title, line) => {
  expect(getMessagePreview(message && post(message), 5)).toMatchObject({ title, line });
});

test('a challenge in the lobby contains its match and the number of inviters', () => {
  // The first inviter supplies the name and the level, which ends up as `xp`. The second one only
  // raises the count to 2.
  const inviters = [{ user_id: 4, team_name: 'Leela', level: 7 }, { user_id: 5 }];
  const content = JSON.stringify({ id: 9, invited_by: inviters });
  const match = { id: 7, name: 'A vs B', date: '2026-03-14T12:00:00Z' };
  const [entry] = addMatchToChallenges([post({ type: 'invite', content })], match, 'upcoming');
  expect(entry).toMatchObject({
    userDetails: [{ teamName: 'Leela', xp: 7 }],
    challenge: {
      match_status: 'upcoming',
      match_name: 'A vs B',
      invites: 2,
      data: { invited_by: 4, match_id: 7, league_id: 9 },
    },
  });
});

// The current time is 14 March, so an expiry on the 15th still bans the user and one on the 13th
// doesn't. A missing expiry or list means no ban.
test.each([
  [{ 5: { expiry: '2026-03-15T00:00:00Z' } }, true],
  [{ 5: { expiry: '2026-03-13T00:00:00Z' } }, false],
  [{ 5: {} }, false],
  [undefined, false],
])('with the list %j, the user is banned: %s', (users, banned) => {
  expect(isBanned(users, 5, Date.parse('2026-03-14T00:00:00Z'))).toBe(banned);
});
