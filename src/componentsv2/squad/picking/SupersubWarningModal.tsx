import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Checkbox } from '../../../ui/forms/Checkbox';
import { AlertModal } from '../../../ui/overlays/AlertModal';
import { TextView } from '../../../ui/TextView';

interface SupersubWarningModalProps {
  /** The team with the minimum of four picks. */
  teamName?: string;
  ssWarningCancelAction: (dontShowAgain: boolean) => void;
  ssWarningConfirmAction: (dontShowAgain: boolean) => void;
}

/** Warns that players of a team with only four picks can't become the supersub. */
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
