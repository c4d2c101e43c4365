import { useEffect, useState } from 'react';

import { type ChatPerson, ensureChatUser } from '../../../api/chat/users';

/** Returns the other user's id on the chat server. Undefined until loaded. */
export function useFriendGraphqlId(friend: ChatPerson): string | undefined {
  const [id, setId] = useState<string>();
  const { friendId, teamName, profilePicture, xp } = friend;
  useEffect(() => {
    let isCancelled = false;
    void ensureChatUser({ friendId, teamName, profilePicture, xp }).then(
      (chatUserId) => !isCancelled && setId(chatUserId),
    );
    return () => {
      isCancelled = true;
    };
  }, [friendId, teamName, profilePicture, xp]);
  return id;
}
