/*
 * Draws a small pill with the user's coin balance, or a grey block in its place while the balance
 * is undefined. The test is for undefined and not for a falsy value, so a balance of 0 is shown as
 * an amount.
 */
import { StyleSheet, View } from 'react-native';

import { CoinAmount } from '../../ui/game/CoinAmount';
import { SkeletonBlock } from '../../ui/SkeletonBlock';
import { TextView } from '../../ui/TextView';

/** `perq` is undefined until loaded. */
export const GlimmoBalanceChip = ({ perq }: { perq?: number }) => (
  <View style={styles.chip}>
    <TextView extraSmall opacity={0.8}>
      Your Glimmo
    </TextView>
    {perq === undefined ? (
      <SkeletonBlock width={40} height={12} />
    ) : (
      <CoinAmount amount={perq} coinSize={18} isGreen />
    )}
  </View>
);

/**
 * The radius is half of the fixed height, 12 of 24, which makes the ends round. The fixed height
 * also keeps the header from jumping when the amount replaces the block.
 */
const styles = StyleSheet.create({
  chip: {
    alignSelf: 'flex-start',
    height: 24,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    marginTop: 4,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.16)',
    borderRadius: 12,
    backgroundColor: 'rgba(10, 16, 32, 0.35)',
  },
});
