import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { profileParams } from '../../../core/profileParams';
import { type Id, sameId } from '../../../core/records/id';
import type { ChatListEntry } from '../../../core/records/social';
import { countUnreadMessages } from '../../../core/unreadChats';
import type { Navigation } from '../../../shell/NavigationService';
import { Avatar } from '../../../ui/Avatar';
import { useServerNow } from '../../../ui/hooks/useServerNow';
import { TextView } from '../../../ui/TextView';
import { levelColor } from '../../../ui/theme/levelColors';
import { palette } from '../../../ui/theme/palette';
import { markChatRead } from '../list/markChatRead';
import { ChatRow } from './ChatRow';

interface ChatListRowProps {
  entry: ChatListEntry;
  myId: Id;
  navigation: Pick<Navigation, 'navigate'>;
}

const DAY = 24 * 60 * 60 * 1000;

export const ChatListRow = memo(function ChatListRow(props: ChatListRowProps) {
  const { entry, myId, navigation } = props;
  const { userId: friendId, lastActive, ...person } = entry.getUserDetails?.[0] ?? {};
  const { teamName, profilePicture, xp } = person;
  const { content = '', type, createdAt, senderId } = entry.getAllrecentMessages ?? {};
  const onlineUntil = Date.parse(lastActive ?? '') + DAY;
  const isOnline = useServerNow([onlineUntil]) < onlineUntil;

  const open = () => {
    markChatRead(entry);
    const friend = { teamName, friendId, profilePicture, xp };
    navigation.navigate('OtherUserProfile', { ...profileParams(friendId, friend), src: 'chat' });
  };
  return (
    <ChatRow
      picture={<Avatar lg src={profilePicture} userLevel={xp} fillColor={levelColor(xp)} />}
      title={teamName}
      isName
      note={
        isOnline && (
          <TextView extraSmall style={styles.online}>
            Online
          </TextView>
        )
      }
      at={createdAt}
      line={type === 'gif' ? 'GIF' : content}
      isDimmed={sameId(senderId, myId)}
      unread={countUnreadMessages(entry, myId)}
      onPress={open}
    />
  );
});

const styles = StyleSheet.create({ online: { color: palette.buttonGreen } });
