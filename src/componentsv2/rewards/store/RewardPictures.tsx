import { Image } from 'expo-image';
import { useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';

import { palette } from '../../../ui/theme/palette';
import { RarityBackground } from './RarityBackground';

interface RewardPicturesProps {
  pictures: readonly string[];
  /** The rarity, which sets the background colour. */
  type?: string;
}

const width = palette.windowWidth;

export function RewardPictures({ pictures, type }: RewardPicturesProps) {
  const [offset] = useState(() => new Animated.Value(0));
  return (
    <View style={styles.block}>
      <ScrollView
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => offset.setValue(nativeEvent.contentOffset.x)}
        style={styles.pager}
      >
        {pictures.map((picture) => (
          <View key={picture} style={styles.page}>
            <RarityBackground type={type} style={styles.card}>
              <View style={[styles.disc, styles.large]} />
              <View style={[styles.disc, styles.small]} />
              <Image source={picture} contentFit="contain" style={styles.picture} />
            </RarityBackground>
          </View>
        ))}
      </ScrollView>
      <View style={styles.dots}>
        {pictures.map((picture, index) => {
          const near = [index - 1, index, index + 1].map((page) => page * width);
          const inView = (away: number, here: number) =>
            offset.interpolate({
              inputRange: near,
              outputRange: [away, here, away],
              extrapolate: 'clamp',
            });
          return (
            <Animated.View
              key={picture}
              style={[styles.dot, { width: inView(8, 16), opacity: inView(0.4, 1) }]}
            />
          );
        })}
      </View>
    </View>
  );
}

const disc = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });

const styles = StyleSheet.create({
  block: { height: 300 },
  pager: { flexGrow: 0 },
  page: { width, height: 258, paddingTop: 8, paddingHorizontal: 16 },
  card: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
  disc: { position: 'absolute', backgroundColor: 'rgba(255, 255, 255, 0.1)' },
  large: disc(240),
  small: disc(180),
  picture: { width: '90%', height: 200 },
  dots: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  dot: { height: 8, borderRadius: 4, backgroundColor: '#fff' },
});
