import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { tabular } from '../../../ui/theme/fonts';
import { icons, miscIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import type { Review } from './proofs';

interface InfoCardProps {
  title: string;
  children: ReactNode;
}

/** Shows `InfoField` and `ReviewBadge` in two columns. */
export const InfoCard = ({ title, children }: InfoCardProps) => (
  <View style={styles.card}>
    <TextView smallBold align="center" accessibilityRole="header" style={styles.title}>
      {title}
    </TextView>
    <View style={styles.body}>{children}</View>
  </View>
);

interface InfoFieldProps {
  label: string;
  value?: string;
  isRight?: boolean;
  children?: ReactNode;
}

export const InfoField = ({ label, value, isRight, children }: InfoFieldProps) => (
  <View style={[styles.half, isRight && styles.right]}>
    <View style={styles.label}>
      <TextView extraSmall opacity={0.6}>
        {label}
      </TextView>
      {children}
    </View>
    <TextView truncate style={tabular}>
      {value}
    </TextView>
  </View>
);

const marks = {
  Verified: { icon: miscIcons.tickWhite, colour: '#00CE22' },
  Rejected: { icon: icons.close, colour: palette.red },
  'In-review': { icon: undefined, colour: palette.yellow },
};

export function ReviewBadge({ review }: { review?: Review }) {
  if (!review) return null;
  const { icon, colour } = marks[review];
  return (
    <View style={[styles.half, styles.review]}>
      {icon && <Icon name={icon} width={15} height={15} fillColor={colour} />}
      <TextView style={{ color: colour }}>{review}</TextView>
    </View>
  );
}

const styles = StyleSheet.create({
  card,
  title: {
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: palette.hairline,
  },
  body: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12, padding: 12 },
  half: { width: '50%', gap: 2 },
  right: { alignItems: 'flex-end' },
  label: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  review: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
});
