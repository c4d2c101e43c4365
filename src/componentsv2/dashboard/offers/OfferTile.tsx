import { Pressable, StyleSheet } from 'react-native';

import type { OfferBanner } from '../../../core/records/user';
import { ScreenVideo } from '../../../ui/ScreenVideo';
import { palette } from '../../../ui/theme/palette';
import { TitledImage } from '../../../ui/TitledImage';

interface OfferTileProps {
  banner: OfferBanner;
  loops: boolean;
  onPress: () => void;
}

export function OfferTile({ banner, loops, onPress }: OfferTileProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={banner.title}
      onPress={onPress}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    >
      {banner.is_video === 1 && !!banner.video_url ? (
        <ScreenVideo
          muted
          source={banner.video_url}
          fit="cover"
          loop={loops}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <TitledImage
          source={banner.image_url}
          title={banner.title}
          style={StyleSheet.absoluteFill}
        />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: {
    width: 140,
    height: 112,
    overflow: 'hidden',
    borderRadius: 12,
    backgroundColor: palette.lightforeground,
  },
  pressed: { opacity: 0.7 },
});
