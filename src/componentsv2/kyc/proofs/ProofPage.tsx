import { type ReactNode, useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { FooterButton } from '../../../ui/layout/FooterButton';
import { KeyboardAware } from '../../../ui/layout/KeyboardAware';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';

interface ProofPageProps {
  /** Why the proof was refused. */
  refusal?: string | false;
  /** What the user can do after a refusal. */
  remedy: string;
  /** False for verified proofs. */
  isEditable: boolean;
  canSave: boolean;
  isSaving: boolean;
  onSave: () => void;
  children: ReactNode;
}

export function ProofPage(props: ProofPageProps) {
  const { refusal, remedy, isEditable, canSave, isSaving, onSave, children } = props;
  // The screen closes after saving, so changes during a slow upload would be lost.
  useEffect(() => {
    if (isSaving) Keyboard.dismiss();
  }, [isSaving]);
  return (
    <KeyboardAware
      footer={
        isEditable && (
          <FooterButton label="SAVE" disabled={!canSave} loading={isSaving} onPress={onSave} />
        )
      }
    >
      <View style={[styles.form, isSaving && styles.locked]}>
        {!!refusal && (
          <View style={styles.refusal}>
            <TextView smallBold style={styles.red}>
              {refusal}
            </TextView>
            <TextView small lineHeight={20}>
              {remedy}
            </TextView>
          </View>
        )}
        {children}
      </View>
    </KeyboardAware>
  );
}

interface ProofNoteProps {
  /** Omits the heading, since the text continues the previous note. */
  isContinued?: boolean;
  children: ReactNode;
}

export const ProofNote = ({ isContinued, children }: ProofNoteProps) => (
  <View style={styles.note}>
    {!isContinued && (
      <TextView extraSmallBold opacity={0.7}>
        Note:
      </TextView>
    )}
    <TextView extraSmall opacity={0.6} lineHeight={18}>
      {children}
    </TextView>
  </View>
);

const styles = StyleSheet.create({
  form: { gap: 16, padding: 16 },
  locked: { pointerEvents: 'none' },
  refusal: {
    gap: 4,
    padding: 12,
    borderWidth: 1,
    borderColor: '#EB1C24',
    borderRadius: 12,
    backgroundColor: palette.card,
  },
  red: { color: palette.red },
  note: { gap: 4 },
});
