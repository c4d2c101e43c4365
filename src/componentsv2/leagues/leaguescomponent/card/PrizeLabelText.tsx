import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { cardIcons } from '../../../../imagesv2/leagues/cardIcons';
import { useLoopingAnimation } from '../../../../ui/hooks/useLoopingAnimation';
import { SvgDrawing } from '../../../../ui/SvgDrawing';
import { TextView } from '../../../../ui/TextView';
import { cardStyles } from './cardStyles';
import type { PrizeLabel } from './leagueLabels';

export function PrizeLabelText({ text, oldPrize, adjusted, isRising }: PrizeLabel) {
  const amount = <TextView style={cardStyles.amount}>{text}</TextView>;
  if (!oldPrize && !adjusted && !isRising) return amount;
  return (
    <View style={cardStyles.prize}>
      {amount}
      {!!oldPrize && (
        <TextView strikethrough style={cardStyles.old}>
          {oldPrize}
        </TextView>
      )}
      {!!adjusted && <TextView style={[cardStyles.amount, cardStyles.now]}>{adjusted}</TextView>}
      {isRising && <RisingArrow />}
    </View>
  );
}

const riseAnimation = {
  animationName: {
    '0%': { transform: [{ translateY: 14 }] },
    '21%': { transform: [{ translateY: 0 }] },
    '81%': { transform: [{ translateY: 0 }] },
    '97%': { transform: [{ translateY: -14 }] },
    '100%': { transform: [{ translateY: -14 }] },
  },
  animationDuration: 4000,
} as const;

/** Shows that the prize is still growing. */
function RisingArrow() {
  const loop = useLoopingAnimation();
  return (
    <View aria-hidden style={styles.arrow}>
      <Animated.View style={loop(riseAnimation)}>
        <SvgDrawing svg={cardIcons.rising} width={16} height={16} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  arrow: { width: 16, height: 16, overflow: 'hidden', opacity: 0.8 },
});
