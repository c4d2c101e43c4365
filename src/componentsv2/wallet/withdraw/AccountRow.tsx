import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { arrowIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import type { AccountKind } from './withdrawal';

interface AccountRowProps {
  kind: AccountKind;
  title: string;
  description: string;
  /** Undefined for the buttons that add an account. */
  isChosen?: boolean;
  /** True if the bank has not approved the account. */
  isInactive?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

const pictures = {
  upi: require('../../../imagesv2/wallet/upi.svg'),
  bank: require('../../../imagesv2/wallet/withdrawal.svg'),
};

/** An account to select, or a button that adds one. */
export function AccountRow(props: AccountRowProps) {
  const { kind, title, description, isChosen, isInactive, disabled, onPress } = props;
  const isOption = isChosen === undefined;
  return (
    <Pressable
      accessibilityRole={isOption ? 'button' : 'radio'}
      aria-checked={isOption ? undefined : isChosen}
      disabled={disabled || isInactive}
      onPress={onPress}
      style={({ pressed }) => [
        styles.row,
        isOption && styles.option,
        isInactive && styles.inactive,
        pressed && (isOption ? styles.pressedOption : styles.pressed),
      ]}
    >
      <Image source={pictures[kind]} style={styles.picture} />
      <View style={styles.wide}>
        {/* Keeps the last digits, by which users recognise an account. */}
        <TextView smallBold truncate ellipsizeMode="middle">
          {title}
        </TextView>
        <TextView extraSmall opacity={isInactive ? 1 : 0.8} style={isInactive && styles.yellow}>
          {description}
        </TextView>
      </View>
      {isOption ? (
        <Icon name={arrowIcons.arrowRight} width={20} height={20} />
      ) : (
        !isInactive && <View style={styles.ring}>{isChosen && <View style={styles.dot} />}</View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
  },
  option: { borderWidth: 1, borderColor: palette.divider, borderRadius: 12 },
  pressedOption: { borderColor: palette.primary },
  pressed: { backgroundColor: palette.lightforeground },
  inactive: { opacity: 0.7 },
  picture: { width: 36, height: 36 },
  wide: { flex: 1, gap: 2 },
  yellow: { color: palette.yellow },
  ring: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: '#FFF',
    borderRadius: 11,
  },
  dot: { width: 14, height: 14, borderRadius: 7, backgroundColor: palette.buttonGreen },
});
