import { Image } from 'expo-image';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { findGifs, type Gif } from '../../api/chat/gifs';
import { createMessage } from '../../api/chat/mutations';
import { InputBox } from '../../ui/InputBox';
import { List } from '../../ui/List';
import { palette } from '../../ui/palette';
import { Sheet } from '../../ui/Sheet';

interface GifPickerProps {
  isOpen: boolean;
  onClose: () => void;
  /** The room. */
  chatId: string;
  userId: number;
  /** The id of the message that is answered. */
  replyTo?: string;
  onSend: () => void;
}

const TYPING_PAUSE = 1000;

/** A sheet of GIFs to send. */
export function GifPicker({ isOpen, onClose, chatId, userId, replyTo, onSend }: GifPickerProps) {
  const [word, setWord] = useState('');
  const [gifs, setGifs] = useState<Gif[]>();
  const asked = useRef('');

  const find = useEffectEvent(async () => {
    asked.current = word;
    const found = await findGifs(word.trim()).catch(() => undefined);
    if (found && asked.current === word) setGifs(found);
  });
  useEffect(() => {
    if (!isOpen) return undefined;
    const timer = setTimeout(() => void find(), word ? TYPING_PAUSE : 0);
    return () => clearTimeout(timer);
  }, [isOpen, word]);

  const send = ({ url, still }: Gif) => {
    const content = `${url}||${still}`;
    const message = { chatId, senderId: userId, type: 'gif', content, replyTo: replyTo ?? null };
    createMessage(message).catch(() => {});
    onClose();
    onSend();
  };
  return (
    <Sheet
      isOpen={isOpen}
      onClose={onClose}
      snapPoints={['90%']}
      header={
        <View style={styles.search}>
          <InputBox label="Search Gif's" value={word} onChange={setWord} showSearchIcon />
        </View>
      }
    >
      <List
        data={gifs}
        numColumns={2}
        keyExtractor={({ url }, index) => `${index} ${url}`}
        renderItem={({ item }) => (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Send GIF"
            onPress={() => send(item)}
            style={styles.tile}
          >
            <Image
              source={item.url}
              recyclingKey={item.url}
              contentFit="contain"
              style={styles.gif}
            />
          </Pressable>
        )}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  search: { padding: 12 },
  tile: {
    height: 175,
    margin: 4,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: palette.lightforeground,
  },
  gif: { flex: 1 },
});
