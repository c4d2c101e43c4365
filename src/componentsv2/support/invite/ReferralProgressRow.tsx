/*
 * Shows one referred user with the bonus earned so far, as an amount and as a bar. Both are
 * derived from the two bonus fields of `user` on each render. Only the avatar reacts to taps and
 * calls `onPress`.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import type { ReferredUser } from '../../../core/records/user';
import { AnimatedProgressBar } from '../../../ui/AnimatedProgressBar';
import { Avatar } from '../../../ui/Avatar';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

interface ReferralProgressRowProps {
  user: ReferredUser;
  onPress: () => void;
}

export function ReferralProgressRow({ user, onPress }: ReferralProgressRowProps) {
  const { team_name, profile_photo_small: photo } = user;
  // Missing amounts count as 0, which keeps `NaN` out of the text and the bar.
  const { total_referral_bonus: total = 0, signup_bonus: bonus = 0 } = user;
  // With a total of 100 and a sign-up bonus of 25, the row reads ₹75/ ₹100. The amount is coloured
  // only when it is above 0.
  const earned = total - bonus;
  // A bonus of 0 gives a full bar without dividing: 0 / 0 would be `NaN`, which `Math.min` passes
  // on.
  const percentage = bonus ? Math.min(100, (total / bonus) * 10) : 100;
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Profile of ${team_name}`}
        hitSlop={8}
        onPress={onPress}
      >
        <Avatar src={photo} md />
      </Pressable>
      <View style={styles.column}>
        <View style={styles.line}>
          <TextView smallBold truncate style={styles.name}>
            {team_name}
          </TextView>
          <TextView small style={tabular}>
            <TextView smallBold style={[tabular, earned > 0 && styles.earned]}>
              ₹{earned}
            </TextView>
            {`/ ₹${total}`}
          </TextView>
        </View>
        <View style={styles.track}>
          <AnimatedProgressBar progress={percentage} progressStyle={styles.bar} isUserStatsMore />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  column: { flex: 1, gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
  earned: { color: palette.secondary },
  track: { height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: palette.divider },
  bar: { height: 4, borderRadius: 2 },
});
