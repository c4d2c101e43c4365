import type { RivalProfile } from '../../../core/records/social';

/** What the user can do about somebody who may become a rival. */
export type RivalStep = 'ask' | 'asked' | 'answer' | 'none';

export function rivalStep(profile: RivalProfile, hasAsked: boolean): RivalStep {
  const { is_friend: isRival, is_request_sent_by_user: asksUser, friend_status: status } = profile;
  if ((!isRival && !asksUser) || status === 'Rejected') {
    return status === 'Pending' || hasAsked ? 'asked' : 'ask';
  }
  return isRival ? 'none' : 'answer';
}
