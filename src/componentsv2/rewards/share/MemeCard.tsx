import { Image } from 'expo-image';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import type { InfluencerPost } from '../../../core/records/social';
import { TextView } from '../../../ui/TextView';
import { darkPanelStyle } from '../darkPanelStyle';

interface MemeCardProps {
  card: InfluencerPost;
  index: number;
}

const colours = ['#5689D6', '#BB56D6', '#21B452', '#BA20A1', '#8A64EC'];
const IMAGE_SIZE = 240;
export const MEME_RADIUS = 20;

/** Longer messages do not fit on four lines in the large font. */
const LONG_MESSAGE_LENGTH = 90;
const large = { fontSize: 16, lineHeight: 22, lines: 4 };
const small = { fontSize: 14, lineHeight: 18, lines: 5 };

export function MemeCard({ card, index }: MemeCardProps) {
  const [isLoading, setLoading] = useState(true);
  // The link at the end of the message must stay visible.
  const { lines, ...size } = (card.message ?? '').length > LONG_MESSAGE_LENGTH ? small : large;
  return (
    <View style={[styles.card, { backgroundColor: colours[index % colours.length] }]}>
      <View style={styles.picture}>
        <Image
          source={card.url}
          contentFit="contain"
          onLoadEnd={() => setLoading(false)}
          style={StyleSheet.absoluteFill}
        />
        {isLoading && <ActivityIndicator size="large" color="#fff" />}
      </View>
      <View style={styles.words}>
        <TextView smallBold align="center" numberOfLines={lines} {...size}>
          {card.message}
        </TextView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: 270,
    minHeight: 360,
    alignItems: 'center',
    padding: 15,
    borderRadius: MEME_RADIUS,
  },
  picture: {
    width: IMAGE_SIZE,
    height: IMAGE_SIZE,
    justifyContent: 'center',
    borderRadius: 8,
    overflow: 'hidden',
    // Otherwise, browsers drag the image instead of the card.
    pointerEvents: 'none',
  },
  words: {
    ...darkPanelStyle,
    width: IMAGE_SIZE,
    flexGrow: 1,
    justifyContent: 'center',
    marginTop: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
  },
});
