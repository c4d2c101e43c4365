import { StyleSheet } from 'react-native';

import { TextView } from '../../../../ui/TextView';
import { bold, tabular } from '../../../../ui/theme/fonts';
import { palette } from '../../../../ui/theme/palette';

interface LeagueBadgeProps {
  /** For screen readers. */
  meaning?: string;
  isBlue?: boolean;
  children: string;
}

export function LeagueBadge({ meaning, isBlue, children }: LeagueBadgeProps) {
  return (
    <TextView accessibilityLabel={meaning} style={isBlue ? styles.blue : styles.badge}>
      {children}
    </TextView>
  );
}

export const Confirmed = ({ isConfirmed }: { isConfirmed?: boolean }) =>
  !!isConfirmed && <LeagueBadge meaning="Confirmed league">C</LeagueBadge>;

export const Adjustable = ({ adjustable }: { adjustable?: boolean }) =>
  !!adjustable && <LeagueBadge meaning="Adjustable winnings">A</LeagueBadge>;

interface MultipleSquadsAllowedProps {
  multipleEntryAllowed?: boolean;
  /** Maximum number of squads per user. */
  multipleEntries?: number;
}

export function MultipleSquadsAllowed(props: MultipleSquadsAllowedProps) {
  const { multipleEntryAllowed, multipleEntries = 0 } = props;
  if (multipleEntries > 1) {
    return (
      <LeagueBadge meaning={`Up to ${multipleEntries} squads`}>{`${multipleEntries}M`}</LeagueBadge>
    );
  }
  return !!multipleEntryAllowed && <LeagueBadge meaning="Several squads">M</LeagueBadge>;
}

export const SquadWithBonus = ({ squadWithBonus = 0 }: { squadWithBonus?: number }) =>
  squadWithBonus > 0 && <LeagueBadge isBlue>100% Bonus</LeagueBadge>;

const badge = {
  ...tabular,
  height: 16,
  paddingHorizontal: 5,
  borderRadius: 4,
  backgroundColor: 'rgba(255, 255, 255, 0.12)',
  fontFamily: bold,
  fontSize: 10,
  lineHeight: 16,
  textAlign: 'center',
} as const;

const styles = StyleSheet.create({
  badge,
  blue: { ...badge, backgroundColor: palette.primary },
});
