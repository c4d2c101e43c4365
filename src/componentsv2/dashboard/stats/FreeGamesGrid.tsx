import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { WebGame } from '../../../core/records/user';
import type { Navigation } from '../../../shell/NavigationService';
import { CustomImage } from '../../../ui/CustomImage';
import { palette } from '../../../ui/theme/palette';

interface FreeGamesGridProps {
  games: readonly WebGame[];
  navigation: Pick<Navigation, 'navigate'>;
}

/** Keeps the shape of the images on small phones, too. */
const getImageHeight = (windowWidth: number): number =>
  Math.round(((windowWidth < 375 ? 9.6 : 8) * windowWidth) / 23);

export const FreeGamesGrid = memo(function FreeGamesGrid({
  games,
  navigation,
}: FreeGamesGridProps) {
  return (
    <View style={styles.grid}>
      {games.map(({ headerTitle: title, web_url: webUrl, image_url: uri }, position) => (
        <Pressable
          key={position}
          accessibilityRole="button"
          accessibilityLabel={title}
          onPress={() => navigation.navigate('StaticWebView', { title, webUrl, from: 'games' })}
          style={styles.tile}
        >
          <CustomImage
            source={{ uri }}
            title={title}
            style={{ width: '100%', height: getImageHeight(palette.windowWidth) }}
          />
        </Pressable>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  tile: { width: '48%', marginBottom: 16, borderRadius: 12, overflow: 'hidden' },
});
