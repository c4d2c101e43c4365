/*
 * Holds the text being written and sends it to the room. Sending is optimistic: the field is
 * emptied and the parent informed at once, while the request is still running, and a failure only
 * puts the text back. The button beside the field depends on the text: it sends if there is some,
 * and opens the GIFs otherwise.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { createMessage } from '../../api/chat/mutations';
import { callAllEvents } from '../../core/analytics';
import { regular } from '../../ui/fonts';
import { IconButton } from '../../ui/IconButton';
import { palette } from '../../ui/palette';

interface ChatComposerProps {
  /** The room. */
  chatId: string;
  userId: number;
  /** The id of the message that is answered. */
  replyTo?: string;
  /** The message is on its way. */
  onSend: () => void;
  openGifs: () => void;
}

/** Where messages are written. */
export function ChatComposer({ chatId, userId, replyTo, onSend, openGifs }: ChatComposerProps) {
  const [text, setText] = useState('');
  // Spaces alone count as no text, so the GIF button stays. The content itself is sent as typed,
  // without trimming.
  const hasText = !!text.trim();

  const send = () => {
    // The send key of the keyboard gets here even if the field is blank.
    if (!hasText) return;
    // Has no content yet, so the analytics event below does not contain what the user wrote.
    const message = { chatId, senderId: userId, type: 'text', replyTo: replyTo ?? null };
    callAllEvents('chat_send_message', userId, message);
    // What could not be sent is back in the field, before what was typed since.
    createMessage({ ...message, content: text }).catch(() =>
      setText((typed) => [text, typed].filter(Boolean).join(' ')),
    );
    // Must not wait for the request, since the failure handler joins the unsent text with the
    // current one: "Hi" fails after "there" was typed, and the field shows "Hi there". If nothing
    // was typed, no space is added.
    setText('');
    // Also called for messages that fail later, as it runs before the outcome is known.
    onSend();
  };
  return (
    <View style={styles.row}>
      <TextInput
        accessibilityLabel="Send Message"
        placeholder="Send Message"
        placeholderTextColor={palette.quiet}
        allowFontScaling={false}
        autoCapitalize="none"
        autoCorrect={false}
        maxLength={200}
        returnKeyType="send"
        submitBehavior="submit"
        value={text}
        onChangeText={setText}
        onSubmitEditing={send}
        style={styles.field}
      />
      {hasText ? (
        <IconButton accessibilityLabel="Send" width={44} height={44} onPress={send}>
          <Image source={require('../../imagesv2/chat/send-button.svg')} style={styles.send} />
        </IconButton>
      ) : (
        <IconButton accessibilityLabel="GIF" width={44} height={44} onPress={openGifs}>
          <Image source={require('../../imagesv2/chat/gif-button.svg')} style={styles.gif} />
        </IconButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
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
