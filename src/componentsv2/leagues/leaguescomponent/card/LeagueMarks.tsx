import { StyleSheet } from 'react-native';

import { bold, tabular } from '../../../../ui/fonts';
import { palette } from '../../../../ui/palette';
import { TextView } from '../../../../ui/TextView';

interface MarkProps {
  /** For screen readers. */
  meaning?: string;
  isBlue?: boolean;
  children: string;
}

export function Mark({ meaning, isBlue, children }: MarkProps) {
  return (
    <TextView accessibilityLabel={meaning} style={isBlue ? styles.blue : styles.mark}>
      {children}
    </TextView>
  );
}

export const Confirmed = ({ isConfirmed }: { isConfirmed?: boolean }) =>
  !!isConfirmed && <Mark meaning="Confirmed league">C</Mark>;

export const Adjustable = ({ adjustable }: { adjustable?: boolean }) =>
  !!adjustable && <Mark meaning="Adjustable winnings">A</Mark>;

interface MultipleSquadsAllowedProps {
  multipleEntryAllowed?: boolean;
  /** Maximum number of squads per user. */
  multipleEntries?: number;
}

export function MultipleSquadsAllowed(props: MultipleSquadsAllowedProps) {
  const { multipleEntryAllowed, multipleEntries = 0 } = props;
  if (multipleEntries > 1) {
    return <Mark meaning={`Up to ${multipleEntries} squads`}>{`${multipleEntries}M`}</Mark>;
  }
  return !!multipleEntryAllowed && <Mark meaning="Several squads">M</Mark>;
}

export const SquadWithBonus = ({ squadWithBonus = 0 }: { squadWithBonus?: number }) =>
  squadWithBonus > 0 && <Mark isBlue>100% Bonus</Mark>;

const mark = {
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
  mark,
  blue: { ...mark, backgroundColor: palette.primary },
});
