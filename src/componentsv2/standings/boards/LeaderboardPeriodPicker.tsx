import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { Id } from '../../../core/records/id';
import type { LeaderboardPeriod } from '../../../core/records/leaderboard';
import { InputDropDown } from '../../../ui/forms/InputDropDown';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { Scroll } from '../../../ui/layout/Scroll';
import { Sheet } from '../../../ui/overlays/Sheet';
import { TextView } from '../../../ui/TextView';
import { arrowIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { getAdjacentPeriods, getSelectablePeriods } from './periods';

interface LeaderboardPeriodPickerProps {
  periods: readonly LeaderboardPeriod[];
  shown?: LeaderboardPeriod;
  onChoose: (id: Id | undefined) => void;
}

export function LeaderboardPeriodPicker(props: LeaderboardPeriodPickerProps) {
  const { periods, shown, onChoose } = props;
  const [isOpen, setOpen] = useState(false);
  const { earlier, later } = getAdjacentPeriods(periods, shown?.id);
  const hasSteps = periods.length > 1;

  return (
    <View style={styles.row}>
      {hasSteps && (
        <Step label="Earlier" icon={arrowIcons.arrowLeft} period={earlier} onChoose={onChoose} />
      )}
      <InputDropDown
        label="Select a Leaderboard"
        stateList={periods.map(({ id, name = '' }) => ({ value: String(id), label: name }))}
        defaultValue={shown && String(shown.id)}
        onPress={() => setOpen(true)}
        style={styles.field}
      />
      {hasSteps && (
        <Step label="Later" icon={arrowIcons.arrowRight} period={later} onChoose={onChoose} />
      )}
      <Sheet isOpen={isOpen} onClose={() => setOpen(false)} snapPoints={[500]}>
        <Scroll>
          {getSelectablePeriods(periods).map((period, index) => (
            <Pressable
              key={period.id ?? index}
              accessibilityRole="button"
              aria-selected={period.id === shown?.id}
              disabled={period.disabled}
              onPress={() => {
                setOpen(false);
                onChoose(period.id);
              }}
              style={({ pressed }) => [styles.period, pressed && styles.pressed]}
            >
              <TextView
                smallBold={period.id === shown?.id}
                truncate
                opacity={period.disabled ? 0.3 : 1}
              >
                {period.name}
              </TextView>
            </Pressable>
          ))}
        </Scroll>
      </Sheet>
    </View>
  );
}

interface StepProps extends Pick<LeaderboardPeriodPickerProps, 'onChoose'> {
  label: string;
  icon: string;
  /** Undefined at the end of the list. */
  period?: LeaderboardPeriod;
}

const Step = ({ label, icon, period, onChoose }: StepProps) => (
  <IconButton
    accessibilityLabel={label}
    width={50}
    height={50}
    bgColor={palette.lightforeground}
    disabled={!period}
    onPress={() => onChoose(period?.id)}
    style={[styles.step, !period && styles.off]}
  >
    <Icon name={icon} width={20} height={20} fillColor={period ? '#fff' : palette.quiet} />
  </IconButton>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  field: {
    width: 'auto',
    flex: 1,
    borderRadius: 8,
    backgroundColor: palette.lightforeground,
  },
  step: { borderRadius: 8 },
  off: { opacity: 0.4 },
  period: {
    minHeight: 56,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: palette.hairline,
  },
  pressed: { backgroundColor: palette.emptyState },
});
