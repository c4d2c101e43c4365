import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { isPlaystoreBuild } from '../core/config';
import { Button } from './Button';
import { palette } from './palette';
import { restrictionTexts } from './restriction';
import { SlideUpCard } from './SlideUpCard';
import { TextView } from './TextView';

interface RestrictedStateModalProps {
  restrictedStates: readonly string[];
  buttonLabel: string;
  /** The button calls `onPress`, and the user may be offered to change the state. */
  showIllegalModal?: boolean;
  onPress?: () => void;
  /** What the button calls without `showIllegalModal`. */
  confirmAction?: () => void;
  /** Speaks of where the user is, which cannot be changed. */
  hideChangeOption?: boolean;
  /** The phone is in a barred state, but the user does not live there. */
  isVisitor?: boolean;
  /** "age": the user is too young. */
  ageRestriction?: string;
  onStateChange?: () => void;
  /** Adds a button for users who can still withdraw. */
  onWithdraw?: () => void;
}

/** Covers the screen of somebody who may not play for money, and says why. */
export function RestrictedStateModal(props: RestrictedStateModalProps) {
  const { showIllegalModal, hideChangeOption, isVisitor, onPress, confirmAction } = props;
  const { title, text } = restrictionTexts({
    restrictedStates: props.restrictedStates,
    byLocation: hideChangeOption,
    isVisitor,
    byAge: props.ageRestriction === 'age',
  });
  const canChangeState = showIllegalModal && !hideChangeOption && !isVisitor && !isPlaystoreBuild;

  return (
    <SlideUpCard>
      <Image source={require('../imagesv2/ui/attention.svg')} style={styles.picture} />
      <View style={styles.body}>
        <TextView h2 align="center">
          {title}
        </TextView>
        <TextView body align="center" lineHeight={20}>
          {text}
        </TextView>
        {props.onWithdraw && (
          <Button primary sm label="WITHDRAW MONEY" onPress={props.onWithdraw} />
        )}
      </View>
      <Button
        tertiary
        width="60%"
        style={styles.action}
        onPress={() => (showIllegalModal ? onPress?.() : confirmAction?.())}
      >
        <TextView h3 textTransform="uppercase" style={styles.label}>
          {props.buttonLabel}
        </TextView>
      </Button>
      {canChangeState && (
        <View style={styles.change}>
          <TextView h2>If you belong to other state</TextView>
          <Button tertiary width={240} onPress={() => props.onStateChange?.()}>
            <TextView h3 fontSize={20} textTransform="uppercase" style={styles.label}>
              Change state
            </TextView>
          </Button>
        </View>
      )}
    </SlideUpCard>
  );
}

const styles = StyleSheet.create({
  picture: { zIndex: 1, width: 140, height: 120, marginBottom: -60, alignSelf: 'center' },
  body: {
    gap: 12,
    // Room for the picture and the button, which lie over the edges.
    paddingTop: 72,
    paddingBottom: 44,
    paddingHorizontal: 16,
    borderRadius: 15,
    backgroundColor: palette.lightforeground,
  },
  action: { marginTop: -25, paddingHorizontal: 8, alignSelf: 'center' },
  label: { color: palette.darkred },
  // A ground of its own: what lies behind is often a keypad.
  change: {
    marginTop: 16,
    gap: 12,
    padding: 16,
    alignItems: 'center',
    borderRadius: 15,
    backgroundColor: palette.lightforeground,
  },
});
