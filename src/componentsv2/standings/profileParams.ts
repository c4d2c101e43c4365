import type { Id } from '../../core/records/id';
import { store } from '../../core/store';

interface Friend {
  teamName?: string;
  friendId?: Id;
  profilePicture?: string;
  /** The level. */
  xp?: number;
}

/** What the profile of somebody else is opened with, as far as the standings know him. */
export function profileParams(userId: Id | undefined, friendDetails: Friend) {
  const { userReducer, socialReducer } = store.getState();
  return {
    user_id: userId,
    myId: userReducer.userData.id,
    friendDetails,
    myGraphqlId: socialReducer.myGraphqlId,
  };
}
