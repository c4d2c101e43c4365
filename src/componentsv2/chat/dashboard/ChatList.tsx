import { type ReactElement, useMemo } from 'react';
import { StyleSheet, View, type ScrollViewProps } from 'react-native';

import { sameId, type Id } from '../../../core/records/id';
import type { ChatListEntry, FriendRequestRecord } from '../../../core/records/social';
import type { Navigation } from '../../../shell/NavigationService';
import { EmptyState } from '../../../ui/EmptyState';
import { List } from '../../../ui/layout/List';
import { SkeletonBlock } from '../../../ui/SkeletonBlock';
import { ChatListRow } from './ChatListRow';

interface ChatListProps extends Pick<ScrollViewProps, 'onScroll'> {
  /** Undefined until loaded. */
  chats?: readonly ChatListEntry[];
  requests: readonly FriendRequestRecord[];
  myId: Id;
  header: ReactElement;
  reload: () => Promise<unknown>;
  /** Undefined if there are no older chats. */
  loadOlder?: () => Promise<void>;
  navigation: Pick<Navigation, 'navigate'>;
}

const getUserId = ({ getUserDetails }: ChatListEntry): Id | undefined =>
  getUserDetails?.[0]?.userId;

/** Removes duplicates, and rival requests that the user has just answered. */
function getVisibleChats(
  chats: readonly ChatListEntry[],
  requests: readonly FriendRequestRecord[],
): ChatListEntry[] {
  const userIds = new Set<string>();
  return chats.filter((entry) => {
    const userId = getUserId(entry);
    if (userId === undefined || userIds.has(String(userId))) return false;
    const isPending = requests.some(({ user_id }) => sameId(user_id, userId));
    if (entry.type === 'friendrequest' && !isPending) return false;
    userIds.add(String(userId));
    return true;
  });
}

export function ChatList(props: ChatListProps) {
  const { chats, requests, myId, header, reload, loadOlder, navigation } = props;
  const visibleChats = useMemo(() => chats && getVisibleChats(chats, requests), [chats, requests]);
  return (
    <List
      data={visibleChats}
      keyExtractor={(entry) => String(getUserId(entry))}
      renderItem={({ item }) => <ChatListRow entry={item} {...{ myId, navigation }} />}
      onRefresh={reload}
      onScroll={props.onScroll}
      scrollEventThrottle={16}
      onEndReached={loadOlder}
      ListHeaderComponent={header}
      contentContainerStyle={styles.list}
      contentName="Your chats"
      skeleton={
        <View style={styles.shape}>
          <SkeletonBlock width="100%" height={60} radius={12} />
        </View>
      }
      empty={
        <View style={styles.empty}>
          <EmptyState
            imageUrl={require('../../../imagesv2/chat/no-messages.svg')}
            width={120}
            height={120}
            description={'No messages!\nTalk to some one from the above list.'}
          />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  // Lets the last row scroll above the round button.
  list: { paddingBottom: 72 },
  shape: { marginHorizontal: 16, marginBottom: 8 },
  empty: { flex: 1, paddingVertical: 24, opacity: 0.8 },
});
