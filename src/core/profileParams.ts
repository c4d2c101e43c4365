import type { Id } from './records/id';
import { store } from './store';

interface Friend {
  teamName?: string;
  friendId?: Id;
  profilePicture?: string;
  /** The level. */
  xp?: number;
}

/** What `OtherUserProfile` is opened with, as far as the caller knows him. */
export function profileParams(userId: Id | undefined, friendDetails: Friend) {
  const { userReducer, socialReducer } = store.getState();
  return {
    user_id: userId,
    myId: userReducer.userData.id,
    friendDetails,
    myGraphqlId: socialReducer.myGraphqlId,
  };
}
