import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View, type ScrollViewProps } from 'react-native';
import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import { ROOMS_PER_PAGE } from '../../../api/chat/rooms';
import { callAllEvents } from '../../../core/analytics';
import type { RootState } from '../../../core/store';
import type { Navigation } from '../../../shell/NavigationService';
import { IconButton } from '../../../ui/IconButton';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { loadOlderChats } from '../list/refreshChatList';
import { ChatList } from './ChatList';
import { ClubCard } from './ClubCard';
import { FriendsList } from './FriendsList';
import { useChats } from './useChats';

interface ChatDashboardProps extends Pick<ScrollViewProps, 'onScroll'> {
  navigation: Pick<Navigation, 'navigate'>;
}

export function ChatDashboard({ navigation, onScroll }: ChatDashboardProps) {
  const userId = useSelector(({ userReducer }: RootState) => userReducer.userData.id);
  const social = useSelector(({ socialReducer }: RootState) => socialReducer);
  const reload = useChats(userId);
  const [isComplete, setComplete] = useState(false);
  const mayHaveMore = !isComplete && social.getChatList.length >= ROOMS_PER_PAGE;

  const loadOlder = async () => {
    if (userId === undefined) return;
    // After a failure, scrolling on repeats the request.
    const hasMore = await loadOlderChats(userId).catch(() => true);
    setComplete(!hasMore);
  };

  const openRivals = () => {
    if (userId !== undefined) callAllEvents('chat_rival_list', userId);
    navigation.navigate('MyProfile', { src: 'chat' });
  };
  return (
    <View style={styles.full}>
      <ChatList
        chats={social.loadedChatList ? social.getChatList : undefined}
        requests={social.pendingFriendRequest}
        myId={userId ?? ''}
        reload={() => Promise.all([reload(), actions.getWallet()])}
        loadOlder={mayHaveMore ? loadOlder : undefined}
        navigation={navigation}
        onScroll={onScroll}
        header={
          <>
            <FriendsList
              players={social.newUserList}
              isLoaded={!!social.friendsListStatus}
              navigation={navigation}
            />
            <View style={styles.club}>
              <ClubCard
                club={social.userClub[0]}
                isLoaded={social.userClubLoaded}
                summary={social.getClubChatList}
                {...{ actions, navigation }}
              />
            </View>
            <TextView smallBold accessibilityRole="header" style={styles.title}>
              Recent Messages
            </TextView>
          </>
        }
      />
      <IconButton
        accessibilityLabel="Your rivals"
        width={45}
        height={45}
        bgColor={palette.primary}
        onPress={openRivals}
        style={styles.plus}
      >
        <Image source={require('../../../imagesv2/chat/plus.svg')} style={styles.sign} />
      </IconButton>
    </View>
  );
}

const styles = StyleSheet.create({
  full: { flex: 1 },
  club: { paddingTop: 12 },
  title: { paddingTop: 8, paddingBottom: 8, paddingHorizontal: 16 },
  plus: { position: 'absolute', right: 20, bottom: 20, borderRadius: 23 },
  sign: { width: 20, height: 20 },
});
