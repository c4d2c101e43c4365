import { Pressable, StyleSheet, View } from 'react-native';

import type { Gif as FoundGif } from '../../../api/chat/gifs';
import { palette } from '../../../ui/theme/palette';
import { Gif } from './Gif';

interface GifGridItemProps {
  item?: FoundGif;
  onPress: (gif: FoundGif) => void;
}

const side = palette.windowWidth / 2 - 20;

export const GifGridItem = ({ item, onPress }: GifGridItemProps) =>
  item ? (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Send GIF"
      onPress={() => onPress(item)}
      style={styles.tile}
    >
      <Gif key={item.url} url={item.url} size={side} />
    </Pressable>
  ) : (
    <View style={styles.tile} />
  );

const styles = StyleSheet.create({
  tile: {
    width: side,
    height: side,
    margin: 4,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: palette.lightforeground,
  },
});
