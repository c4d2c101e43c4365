import { StyleSheet, View } from 'react-native';

import { cardIcons } from '../../../../imagesv2/leagues/cardIcons';
import { LoopingView } from '../../../../ui/animations/LoopingView';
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

/** Shows that the prize is still growing. */
const RisingArrow = () => (
  <View aria-hidden style={styles.arrow}>
    <LoopingView duration={4000} at={[0, 0.21, 0.81, 0.97, 1]} translateY={[14, 0, 0, -14, -14]}>
      <SvgDrawing svg={cardIcons.rising} width={16} height={16} />
    </LoopingView>
  </View>
);

const styles = StyleSheet.create({
  arrow: { width: 16, height: 16, overflow: 'hidden', opacity: 0.8 },
});
