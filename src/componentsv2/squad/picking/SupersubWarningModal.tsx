import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AlertModal } from '../../../ui/AlertModal';
import { Checkbox } from '../../../ui/Checkbox';
import { TextView } from '../../../ui/TextView';

interface SupersubWarningModalProps {
  /** The real team with no pick to spare. */
  teamName?: string;
  /** Both are told whether the warning shall never come again. */
  ssWarningCancelAction: (dontShowAgain: boolean) => void;
  ssWarningConfirmAction: (dontShowAgain: boolean) => void;
}

/** Before the captain is chosen: nobody of a team with four picks can become the supersub. */
export function SupersubWarningModal(props: SupersubWarningModalProps) {
  const { teamName = 'teamN', ssWarningCancelAction, ssWarningConfirmAction } = props;
  const [dontShowAgain, setDontShowAgain] = useState(false);
  return (
    <AlertModal
      headerImage
      cancelText="EDIT SQUAD"
      confirmText="Understood"
      cancelAction={() => ssWarningCancelAction(dontShowAgain)}
      confirmAction={() => ssWarningConfirmAction(dontShowAgain)}
    >
      <View style={styles.body}>
        <TextView h3 align="center" accessibilityRole="header" style={styles.amber}>
          {teamName} player cannot be a Supersub
        </TextView>
        <TextView light align="center">
          You have selected only 4 players in {teamName} team, so you can’t select a Supersub from
          that team.
        </TextView>
        <Checkbox
          active={dontShowAgain}
          onChange={setDontShowAgain}
          label="Do not show this again"
        />
      </View>
    </AlertModal>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: 12, paddingTop: 24, paddingHorizontal: 8, paddingBottom: 8 },
  amber: { color: '#FFC107' },
});
