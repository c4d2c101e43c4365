import { Pressable, StyleSheet, View } from 'react-native';

import type { UserData } from '../../../core/records/user';
import type { WithdrawalAccount } from '../../../core/records/wallet';
import { useInsets } from '../../../ui/hooks/useInsets';
import { useServerNow } from '../../../ui/hooks/useServerNow';
import { Icon } from '../../../ui/Icon';
import { ScreenModal } from '../../../ui/overlays/ScreenModal';
import { TextView } from '../../../ui/TextView';
import { icons, profileIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { type AccountKind, bankRefusal, daysLocked } from './withdrawal';

interface UnlinkMenuProps {
  accounts: Readonly<Record<AccountKind, WithdrawalAccount>>;
  user: UserData;
  onClose: () => void;
  /** Locked accounts cannot be unlinked yet. */
  onPick: (kind: AccountKind, isLocked: boolean) => void;
}

export function UnlinkMenu({ accounts, user, onClose, onPick }: UnlinkMenuProps) {
  const { top } = useInsets();
  const now = useServerNow();
  const kinds = (['upi', 'bank'] as const).filter((kind) => accounts[kind].account_number);
  return (
    <ScreenModal onBack={onClose}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Close"
        onPress={onClose}
        style={styles.veil}
      />
      <View style={[styles.menu, { top: top + 56 }]}>
        {kinds.map((kind) => {
          const isRefused = kind === 'bank' && !!bankRefusal(accounts.bank, user);
          const days = isRefused ? 0 : daysLocked(accounts[kind], now);
          return (
            <Pressable
              key={kind}
              accessibilityRole="menuitem"
              onPress={() => onPick(kind, days > 0)}
              style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
            >
              <View style={styles.row}>
                <TextView small opacity={days > 0 ? 0.6 : 1}>
                  {`Unlink ${kind === 'upi' ? 'UPI' : 'bank'}`}
                </TextView>
                {days > 0 && <Icon name={profileIcons.lock} width={16} height={16} />}
              </View>
              {days > 0 && (
                <View style={styles.pill}>
                  <Icon name={icons.help} width={12} height={12} fillColor={palette.ink} />
                  <TextView fontSize={10} style={styles.dark}>
                    {`Unlocks in ${days} ${days === 1 ? 'day' : 'days'}`}
                  </TextView>
                </View>
              )}
            </Pressable>
          );
        })}
      </View>
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  menu: {
    position: 'absolute',
    right: 12,
    minWidth: 180,
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: palette.lightforeground,
  },
  entry: { minHeight: 56, justifyContent: 'center', gap: 4, padding: 12 },
  pressed: { backgroundColor: palette.emptyState },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  pill: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 2,
    paddingHorizontal: 6,
    borderRadius: 8,
    backgroundColor: palette.red,
  },
  dark: { color: palette.ink },
});
