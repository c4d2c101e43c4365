import type { PushData } from './message';
import { getNotificationKind, type OpenChat } from './received';

const rival = { type: 'chat', tag: '7_9' };
const club = { type: 'chat', tag: '55_club', clubIcon: 'club.png' };
const picture = { largeIcon: 'x.png' };

test.each<[PushData, boolean, OpenChat, ReturnType<typeof getNotificationKind>]>([
  [rival, true, 'none', 'rivalChat'],
  [rival, true, 'club', 'rivalChat'],
  [{ ...rival, ...picture }, true, 'chat', 'nothing'],
  [rival, false, 'none', 'nothing'],
  [{ ...rival, ...picture }, false, 'none', 'announcement'],
  [{ ...rival, ...picture }, false, 'club', 'nothing'],
  [club, true, 'none', 'clubChat'],
  [club, true, 'chat', 'clubChat'],
  [{ ...club, ...picture }, true, 'club', 'nothing'],
  [{ ...club, ...picture, clubIcon: undefined }, true, 'none', 'announcement'],
  [{ ...rival, ...picture, club_invite: 'true' }, true, 'chat', 'announcement'],
  [{ type: 'lineup_out' }, true, 'none', 'lineup'],
  [{ type: 'AppUpdate' }, true, 'none', 'update'],
  [{ category: 'friend_request', ...picture }, true, 'chat', 'announcement'],
  [{ title: 'Without a picture' }, true, 'none', 'nothing'],
])(
  '%j with chat notifications %s and open chat %s is shown as %s',
  (message, chatsOn, openChat, expected) => {
    expect(getNotificationKind(message, chatsOn, openChat)).toBe(expected);
  },
);
