import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { findGifs, type Gif } from '../../../api/chat/gifs';
import { retryWithBackoff } from '../../../core/async/retryWithBackoff';
import { InputBox } from '../../../ui/forms/InputBox';
import { DOUBLE_TAP_WINDOW } from '../../../ui/hooks/tapRun';
import { List } from '../../../ui/layout/List';
import { Sheet } from '../../../ui/overlays/Sheet';
import { TextView } from '../../../ui/TextView';
import type { NotifyOthers } from '../room/chatHost';
import type { Room } from '../room/Room';
import { GifGridItem } from './GifGridItem';
import { loadRestrictedWords, pickRandomTags, replaceRestrictedWords } from './gifSearch';

interface GifPickerProps {
  isOpen: boolean;
  onClose: () => void;
  room: Room;
  notifyOthers?: NotifyOthers;
}

const SEARCH_DELAY = 1000;
const HEIGHT = ['95%'] as const;
const TAG_COLOURS = ['#0B7A3B', '#1847D6', '#B4540A', '#6B23C4', '#B3195A', '#0E6F80'];
const placeholders = Array.from({ length: 6 }, (_, index) => index);

export function GifPicker({ isOpen, onClose, room, notifyOthers }: GifPickerProps) {
  const [tags] = useState(pickRandomTags);
  const [typed, setTyped] = useState('');
  /** Empty for trending GIFs. */
  const [query, setQuery] = useState('');
  const [trending, setTrending] = useState<readonly Gif[]>([]);
  const [found, setFound] = useState<readonly Gif[]>([]);
  const latestQuery = useRef('');

  const find = useEffectEvent(async (): Promise<boolean> => {
    latestQuery.current = query;
    await loadRestrictedWords();
    const gifs = await findGifs(replaceRestrictedWords(query.trim()));
    if (latestQuery.current !== query) return true;
    if (query) setFound(gifs);
    else setTrending(gifs);
    return true;
  });
  useEffect(() => {
    if (isOpen) return retryWithBackoff(() => find());
  }, [isOpen, query]);
  useEffect(() => {
    const timer = setTimeout(() => setQuery(typed.trim()), SEARCH_DELAY);
    return () => clearTimeout(timer);
  }, [typed]);

  const sentAt = useRef(-Infinity);
  const send = async ({ url, still }: Gif) => {
    // A busy phone delivers a second tap before the picker closes.
    if (performance.now() - sentAt.current < DOUBLE_TAP_WINDOW) return;
    sentAt.current = performance.now();
    onClose();
    if (await room.send({ type: 'gif', content: `${url}||${still}` }))
      notifyOthers?.('Sent a GIF', true);
  };
  const gifs = query ? found : trending;
  return (
    <Sheet isOpen={isOpen} onClose={onClose} snapPoints={HEIGHT}>
      <View style={styles.search}>
        <InputBox label="Search Gif's" value={typed} onChange={setTyped} showSearchIcon />
        <ScrollView
          horizontal
          keyboardShouldPersistTaps="handled"
          showsHorizontalScrollIndicator={false}
          style={styles.tags}
        >
          {tags.map((tag, index) => (
            <Pressable
              key={tag}
              accessibilityRole="button"
              aria-selected={tag === query}
              hitSlop={6}
              onPress={() => setQuery(tag)}
              style={[
                styles.tag,
                { backgroundColor: TAG_COLOURS[index] },
                tag === query && styles.chosen,
              ]}
            >
              <TextView smallBold>#{tag}</TextView>
            </Pressable>
          ))}
        </ScrollView>
      </View>
      {gifs.length > 0 ? (
        <List
          key={query}
          data={gifs}
          numColumns={2}
          keyExtractor={({ url }, index) => `${index} ${url}`}
          renderItem={({ item }) => <GifGridItem item={item} onPress={(gif) => void send(gif)} />}
          contentContainerStyle={styles.grid}
        />
      ) : (
        <View style={[styles.grid, styles.empty]}>
          {placeholders.map((index) => (
            <GifGridItem key={index} onPress={() => {}} />
          ))}
        </View>
      )}
      <View style={styles.service}>
        <TextView extraSmallBold>Powered by GIPHY</TextView>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  search: { padding: 12, paddingBottom: 8, gap: 12 },
  tags: { flexGrow: 0, marginHorizontal: -12, paddingHorizontal: 12 },
  tag: {
    height: 32,
    justifyContent: 'center',
    marginRight: 8,
    paddingHorizontal: 12,
    borderWidth: 2,
    borderRadius: 16,
    borderColor: 'transparent',
  },
  chosen: { borderColor: '#fff' },
  grid: { paddingHorizontal: 12 },
  empty: { flexDirection: 'row', flexWrap: 'wrap' },
  service: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    height: 38,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderTopLeftRadius: 8,
    backgroundColor: '#000',
  },
});
