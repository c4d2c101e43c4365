import { Image } from 'expo-image';
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, TextInput, View } from 'react-native';

import { callAllEvents } from '../../../core/analytics';
import { Checkbox } from '../../../ui/forms/Checkbox';
import { DOUBLE_TAP_WINDOW } from '../../../ui/hooks/tapRun';
import { IconButton } from '../../../ui/IconButton';
import { LiveRegion } from '../../../ui/LiveRegion';
import { TextView } from '../../../ui/TextView';
import { regular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { refreshChatList } from '../list/refreshChatList';
import type { ChatHost, NotifyOthers } from './chatHost';
import type { Room } from './Room';
import { useRoomDraft } from './useRoom';

interface ChatComposerProps {
  room: Room;
  kind: ChatHost['kind'];
  notifyOthers?: NotifyOthers;
  openGifs: () => void;
}

const MAX_LENGTH = 200;

export function ChatComposer({ room, kind, notifyOthers, openGifs }: ChatComposerProps) {
  const { text, notice, repliedMessage } = useRoomDraft(room);
  const [isPinned, setPinned] = useState(false);
  const canPin = useCanPin(room.userId);
  const hasText = !!text.trim();
  const sentAt = useRef(-Infinity);

  const send = async () => {
    const { chatId, userId } = room;
    // Analytics must not get the text of the message.
    const roomType = kind === 'private' ? 'private' : 'public';
    const replyTo = repliedMessage?.id;
    const event = { chatId, senderId: userId, roomType, messageTpe: 'text', replyTo };
    callAllEvents('chat_send_message', userId, event);
    // A busy phone delivers the last letters, or a second tap, before the next render.
    const content = room.draft.text;
    if (!content.trim()) return;
    sentAt.current = performance.now();
    const pin = canPin ? { isPinned } : {};
    if (await room.send({ type: 'text', content, ...pin })) notifyOthers?.(content, false);
  };
  return (
    <View>
      <LiveRegion>
        {!!notice && (
          <TextView extraSmall style={styles.notice}>
            {notice}
          </TextView>
        )}
      </LiveRegion>
      <View style={styles.row}>
        <TextInput
          accessibilityLabel="Send Message"
          placeholder="Send Message"
          placeholderTextColor={palette.quiet}
          allowFontScaling={false}
          autoCapitalize="none"
          autoCorrect={false}
          // Restored text may be longer than the limit.
          maxLength={Math.max(MAX_LENGTH, text.length)}
          returnKeyType="send"
          blurOnSubmit={false}
          value={text}
          onChangeText={(typed) => room.setText(typed)}
          onSubmitEditing={() => void send()}
          style={styles.field}
        />
        {canPin && <Checkbox active={isPinned} onChange={setPinned} label="Pin" />}
        {hasText ? (
          <IconButton accessibilityLabel="Send" width={44} height={44} onPress={() => void send()}>
            <Image source={require('../../../imagesv2/chat/send-button.svg')} style={styles.send} />
          </IconButton>
        ) : (
          <IconButton
            accessibilityLabel="GIF"
            width={44}
            height={44}
            onPress={() => {
              // Ignores the second tap of a double tap on "Send", which this button has replaced.
              if (performance.now() - sentAt.current < DOUBLE_TAP_WINDOW) return;
              Keyboard.dismiss();
              openGifs();
            }}
          >
            <Image source={require('../../../imagesv2/chat/gif-button.svg')} style={styles.gif} />
          </IconButton>
        )}
      </View>
    </View>
  );
}

/** True if the user may pin messages. The same request updates the chat list. */
function useCanPin(userId: number): boolean {
  const [canPin, setCanPin] = useState(false);
  useEffect(() => {
    let isCancelled = false;
    refreshChatList(userId).then(
      (user) => !isCancelled && setCanPin(!!user?.isAdmin),
      () => {},
    );
    return () => {
      isCancelled = true;
    };
  }, [userId]);
  return canPin;
}

const styles = StyleSheet.create({
  notice: { paddingTop: 6, paddingHorizontal: 16, color: palette.red },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 8, paddingLeft: 16 },
  field: {
    flex: 1,
    minWidth: 0,
    height: 44,
    paddingHorizontal: 16,
    borderRadius: 22,
    backgroundColor: palette.lightforeground,
    color: '#fff',
    fontFamily: regular,
    fontSize: 14,
  },
  send: { width: 38, height: 38 },
  gif: { width: 40, height: 40 },
});
