import { Image } from 'expo-image';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import type { ShareAction } from '../../../core/records/social';
import { CoinAmount } from '../../../ui/game/CoinAmount';
import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { icons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';

export const ActionReward = ({ action: { amount, perq } }: { action: ShareAction }) =>
  !!(amount || perq) && (
    <CoinAmount
      kind={amount ? 'cash' : 'glimmo'}
      amount={perq || amount}
      coinSize={18}
      fontSize={16}
      isGreen
    />
  );

interface ShareActionsProps {
  actions: readonly ShareAction[];
  onSeeAll: () => void;
}

export const ShareActions = ({ actions, onSeeAll }: ShareActionsProps) => (
  <View style={styles.panel}>
    <TextView smallBold align="center" mh={32} mb={12}>
      You will get following Glimmo when a new player uses your link to 👇
    </TextView>
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
    >
      {actions.map((action) => (
        <View key={action.action} style={styles.tile}>
          <Image source={action.icon} contentFit="contain" style={styles.icon} />
          <TextView extraSmall align="center" lineHeight={16} mv={8} style={styles.text}>
            {action.action}
          </TextView>
          <ActionReward action={action} />
        </View>
      ))}
      <Pressable
        accessibilityRole="button"
        onPress={onSeeAll}
        style={({ pressed }) => [styles.tile, styles.all, pressed && styles.pressed]}
      >
        <Icon name={icons.rightArrow} width={20} height={20} />
        <TextView extraSmallBold>See all</TextView>
      </Pressable>
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  panel: { ...card, paddingVertical: 12 },
  row: { gap: 8, paddingHorizontal: 12 },
  tile: {
    width: 112,
    alignItems: 'center',
    paddingVertical: 12,
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: palette.lightforeground,
  },
  icon: { width: 36, height: 36 },
  text: { minHeight: 32 },
  all: { width: 72, justifyContent: 'center', gap: 8, backgroundColor: palette.emptyState },
  pressed: { opacity: 0.8 },
});
