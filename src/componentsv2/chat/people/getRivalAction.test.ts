/*
 * Runs `getRivalAction` on a table of profiles, each with and without the flags that matter to it.
 */
import type { RivalProfile } from '../../../core/records/social';
import { getRivalAction, type RivalAction } from './getRivalAction';

// `is_request_sent_by_user` stands for a request from the rival, hence "respond". A rejected
// status outweighs both flags, even `is_friend`.
test.each<[RivalProfile, hasAsked: boolean, RivalAction]>([
  [{}, false, 'add'],
  [{}, true, 'requested'],
  [{ friend_status: 'Pending' }, false, 'requested'],
  [{ friend_status: 'Pending', is_request_sent_by_user: true }, false, 'respond'],
  [{ friend_status: 'Accepted', is_friend: true }, false, 'none'],
  [{ friend_status: 'Accepted', is_friend: true, is_request_sent_by_user: true }, false, 'none'],
  [{ friend_status: 'Rejected', is_request_sent_by_user: true }, false, 'add'],
  [{ friend_status: 'Rejected', is_friend: true }, false, 'add'],
])(
  'for %j, and with a request just sent: %s, the action is "%s"',
  (profile, hasRequested, action) => {
    expect(getRivalAction(profile, hasRequested)).toBe(action);
  },
);
