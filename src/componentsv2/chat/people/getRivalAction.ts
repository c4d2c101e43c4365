import type { RivalProfile } from '../../../core/records/social';

/** `requested`: the user has sent a request. `respond`: the other user has sent one. */
export type RivalAction = 'add' | 'requested' | 'respond' | 'none';

export function getRivalAction(profile: RivalProfile, hasRequested: boolean): RivalAction {
  const {
    is_friend: isRival,
    is_request_sent_by_user: isRequestFromRival,
    friend_status: status,
  } = profile;
  if ((!isRival && !isRequestFromRival) || status === 'Rejected') {
    return status === 'Pending' || hasRequested ? 'requested' : 'add';
  }
  return isRival ? 'none' : 'respond';
}
