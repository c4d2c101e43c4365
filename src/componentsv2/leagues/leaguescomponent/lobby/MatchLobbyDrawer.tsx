// No screen uses this drawer: they show `MatchLobby` itself. It is a bar with the newest message of
// the lobby and the number of unread ones. A tap opens the lobby in a sheet.
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { lobbyRoomId } from '../../../../core/chatRooms';
import type { RootState } from '../../../../core/store';
import { matchNavIcons } from '../../../../imagesv2/leaguetabbar/matchNavIcons';
import { Avatar } from '../../../../ui/Avatar';
import { ChatIndicator } from '../../../../ui/game/ChatIndicator';
import { Icon } from '../../../../ui/Icon';
import { Sheet } from '../../../../ui/overlays/Sheet';
import { TextView } from '../../../../ui/TextView';
import { levelColor } from '../../../../ui/theme/levelColors';
import { palette } from '../../../../ui/theme/palette';
import { useOpenRoom, useRoomState } from '../../../chat/room/useRoom';
import type { MatchLobbyProps } from '../scenes/sceneProps';
import { CoachAvatar } from './CoachFeedRow';
import { enterLobby } from './enterLobby';
import { getMessagePreview } from './feed';
import { MatchLobby } from './MatchLobby';
import { useLobbyMatch } from './useLobbyMatch';

/**
 * Apart from the height, the props are those of the lobby, so the sheet can pass them on
 * unchanged.
 */
interface MatchLobbyDrawerProps extends MatchLobbyProps {
  /** Height of the bar in points. */
  alwaysOpen: number;
}

/**
 * Declared outside the component, so the sheet receives the same array on each render.
 */
const SNAP_POINTS = ['96%'] as const;

export function MatchLobbyDrawer({ alwaysOpen, ...lobby }: MatchLobbyDrawerProps) {
  const { matchId, sportId, actions } = lobby;
  const userId = Number(useSelector((state: RootState) => state.userReducer.userData.id));
  // Uses the same room id, user and match as `MatchLobby`, so the bar and the sheet refer to the
  // same room.
  const room = useOpenRoom(lobbyRoomId(matchId, sportId), userId, useLobbyMatch(matchId));
  // Undefined while the messages are not loaded and also when the room is empty. The first message
  // is taken as the newest.
  const newest = useRoomState(room).messages?.[0];
  // Handles the missing message too. Without a `sender`, the bar shows the coach's avatar.
  const { title, line, sender } = getMessagePreview(newest, userId);
  const [isOpen, setOpen] = useState(false);
  const [unread, setUnread] = useState(0);

  // The effect depends on the id rather than the message object, so the count is requested again
  // when another message becomes the newest, but not when the same one is updated.
  const newestId = newest?.id;
  useEffect(() => {
    // No count is needed while the lobby is open. Closing the sheet changes `isOpen`, which runs
    // the effect again and brings a new count.
    if (isOpen) return;
    // Marks an answer as outdated once the effect runs again or the bar unmounts. For example, a
    // count of 3 that arrives after the tap must not replace the 0 set there.
    let isCancelled = false;
    const visit = { userId, matchId, sportId, onMember: actions.storeMyGraphqlId };
    // An undefined count leaves the present number as it is, while 0 is a real answer and removes
    // the badge.
    void enterLobby(visit).then((count) => {
      if (!isCancelled && count !== undefined) setUnread(count);
    });
    return () => {
      isCancelled = true;
    };
  }, [newestId, isOpen, userId, matchId, sportId, actions]);

  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Open the lobby"
        onPress={() => {
          setOpen(true);
          // Cleared here because the effect asks for no count while the sheet is open.
          setUnread(0);
        }}
        style={[styles.strip, { height: alwaysOpen }]}
      >
        <View style={styles.handle} />
        {sender ? (
          <Avatar
            lg
            src={sender.profilePicture}
            userLevel={sender.xp}
            fillColor={levelColor(sender.xp)}
          />
        ) : (
          <CoachAvatar />
        )}
        <View style={styles.words}>
          <TextView smallBold truncate style={styles.title}>
            {title}
          </TextView>
          <TextView extraSmall truncate>
            {line}
          </TextView>
        </View>
        <Icon name={matchNavIcons.lobby} width={24} height={24} />
        {unread > 0 && <ChatIndicator unreadChats={unread} customStyles={styles.unread} />}
      </Pressable>
      <Sheet
        isOpen={isOpen}
        onClose={() => setOpen(false)}
        snapPoints={SNAP_POINTS}
        bgColor="#1D2848"
      >
        <View style={styles.lobby}>
          <MatchLobby {...lobby} />
        </View>
      </Sheet>
    </>
  );
}

/**
 * The handle is centred by `left: '50%'` less half its width: 32 / 2 = 16. `minWidth: 0` lets the
 * words shrink, so a long title is cut off instead of pushing the icon out of the bar.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: '#1D2848',
  },
  handle: {
    position: 'absolute',
    top: 4,
    left: '50%',
    width: 32,
    height: 4,
    marginLeft: -16,
    borderRadius: 2,
    backgroundColor: 'rgba(255, 255, 255, 0.4)',
  },
  unread: { position: 'absolute', top: 6, right: 4 },
  lobby: { flex: 1, backgroundColor: palette.background },
  words: { flex: 1, minWidth: 0 },
  title: { color: '#FFEE00' },
});
