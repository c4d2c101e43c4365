import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import type { RewardOffer } from '../../../core/records/social';
import { CoinAmount } from '../../../ui/game/CoinAmount';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { darkPanelStyle } from '../darkPanelStyle';
import { RarityBackground } from './RarityBackground';

interface RewardOfferCardProps {
  offer: RewardOffer;
  handleOnPress: (offer: RewardOffer) => void;
}

/** Larger numbers are not shown. */
const MAX_SHOWN_STOCK = 100;

export function RewardOfferCard({ offer, handleOnPress }: RewardOfferCardProps) {
  const { data = {}, coupons_left: left, reward_cost: cost } = offer;
  const [first, second] = (data.title ?? '').split(' ');
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => handleOnPress(offer)}
      style={({ pressed }) => [styles.place, pressed && styles.pressed]}
    >
      <RarityBackground type={data.type} style={styles.card}>
        <Image source={data.reward_image_small} contentFit="contain" style={styles.picture} />
        <View style={styles.texts}>
          {[first, second].map((word, line) => (
            <TextView key={line} h1 truncate fontSize={22} lineHeight={24} style={styles.word}>
              {word}
            </TextView>
          ))}
          <TextView extraSmall truncate>
            {data.subTitle}
          </TextView>
          <TextView extraSmall truncate fontSize={10} opacity={0.8}>
            {data.category}
          </TextView>
          <View style={styles.price}>
            <TextView extraSmall opacity={0.8}>
              Get for
            </TextView>
            <CoinAmount amount={cost} fontSize={16} />
          </View>
        </View>
        {left !== undefined && left <= MAX_SHOWN_STOCK && (
          <View style={styles.stock}>
            <TextView extraSmallBold style={styles.left}>{`🔥${left} Left`}</TextView>
          </View>
        )}
      </RarityBackground>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  place: { width: '46%' },
  pressed: { opacity: 0.8 },
  card: { height: 230 },
  picture: { alignSelf: 'center', width: 96, height: 70, marginTop: 7, marginBottom: 11 },
  texts: {
    ...darkPanelStyle,
    flex: 1,
    alignItems: 'center',
    paddingTop: 14,
    paddingHorizontal: 8,
    paddingBottom: 8,
    borderRadius: 0,
  },
  // Keeps its height when empty, so that the prices are aligned.
  word: { height: 24 },
  price: {
    alignSelf: 'stretch',
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    marginTop: 'auto',
    borderRadius: 16,
    backgroundColor: palette.background,
  },
  stock: {
    position: 'absolute',
    top: 78,
    alignSelf: 'center',
    height: 20,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: palette.background,
  },
  left: { ...tabular, color: palette.help },
});
