import type { RivalProfile } from '../../../core/records/social';
import { rivalStep, type RivalStep } from './rivalStep';

test.each<[RivalProfile, hasAsked: boolean, RivalStep]>([
  [{}, false, 'ask'],
  [{}, true, 'asked'],
  [{ friend_status: 'Pending' }, false, 'asked'],
  [{ friend_status: 'Pending', is_request_sent_by_user: true }, false, 'answer'],
  [{ friend_status: 'Accepted', is_friend: true }, false, 'none'],
  [{ friend_status: 'Accepted', is_friend: true, is_request_sent_by_user: true }, false, 'none'],
  [{ friend_status: 'Rejected', is_request_sent_by_user: true }, false, 'ask'],
  [{ friend_status: 'Rejected', is_friend: true }, false, 'ask'],
])('%j, asked just now: %s', (profile, hasAsked, step) => {
  expect(rivalStep(profile, hasAsked)).toBe(step);
});
