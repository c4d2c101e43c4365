import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { formatIndianCurrency } from '../../../core/format/currency';
import type { Limits } from '../../../core/money/payoutLimits';
import { useLoopingAnimation } from '../../../ui/hooks/useLoopingAnimation';
import { FooterButton } from '../../../ui/layout/FooterButton';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';

interface NotEnoughBalanceProps {
  limits: Limits;
  onPlay: () => void;
}

const sighAnimation = {
  animationName: { '50%': { transform: [{ translateY: 6 }, { scaleY: 0.96 }] } },
  animationDuration: 2400,
  animationTimingFunction: 'ease-in-out',
} as const;

export function NotEnoughBalance({ limits, onPlay }: NotEnoughBalanceProps) {
  const loop = useLoopingAnimation();
  return (
    <View style={styles.page}>
      <View style={styles.text}>
        <TextView opacity={0.8}>Withdrawable amount :</TextView>
        <TextView smallBold fontSize={36} style={styles.green}>
          {formatIndianCurrency(limits.available, true)}
        </TextView>
        <Animated.View style={loop(sighAnimation)}>
          <Image
            source={require('../../../imagesv2/wallet/not_enough_balance.svg')}
            contentFit="contain"
            style={styles.picture}
          />
        </Animated.View>
        <TextView h2>Not enough Balance</TextView>
        <TextView align="center" opacity={0.8} lineHeight={20}>
          {'You need minimum '}
          <TextView smallBold>{`₹${limits.min}`}</TextView>
          {' to\nwithdraw your winnings'}
        </TextView>
      </View>
      <FooterButton label="PLAY MORE TO WIN" onPress={onPlay} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  text: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 16 },
  green: { color: palette.secondary },
  picture: { width: 200, height: 180 },
});
