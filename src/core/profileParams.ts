import type { Id } from './records/id';
import { store } from './store';

interface Friend {
  teamName?: string;
  friendId?: Id;
  profilePicture?: string;
  /** The level, despite the name. */
  xp?: number;
}

/** The params of `OtherUserProfile`. `friendDetails` is shown until the profile is loaded. */
export function profileParams(userId: Id | undefined, friendDetails: Friend) {
  const { userReducer, socialReducer } = store.getState();
  return {
    user_id: userId,
    myId: userReducer.userData.id,
    friendDetails,
    myGraphqlId: socialReducer.myGraphqlId,
  };
}
