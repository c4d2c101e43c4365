import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { isPlaystoreBuild } from '../../core/config';
import { Button } from '../Button';
import { SlideUpCard } from '../overlays/SlideUpCard';
import { TextView } from '../TextView';
import { palette } from '../theme/palette';
import { restrictionTexts } from './restriction';

interface RestrictedStateModalProps {
  restrictedStates: readonly string[];
  buttonLabel: string;
  /**
   * The button calls `onPress` instead of `confirmAction`, and the user may be able to change the
   * state.
   */
  showIllegalModal?: boolean;
  onPress?: () => void;
  confirmAction?: () => void;
  /** The restriction is based on the user's location, which cannot be changed here. */
  hideChangeOption?: boolean;
  /** The phone is in a restricted state, but the user lives elsewhere. */
  isVisitor?: boolean;
  /** "age" if the user is too young. */
  ageRestriction?: string;
  onStateChange?: () => void;
  /** Shows a button for users who can still withdraw money. */
  onWithdraw?: () => void;
}

/** Explains why the user may not play for money. */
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
      <Image source={require('../../imagesv2/ui/attention.svg')} style={styles.picture} />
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
    // Room for the image and the button, which overlap the edges.
    paddingTop: 72,
    paddingBottom: 44,
    paddingHorizontal: 16,
    borderRadius: 15,
    backgroundColor: palette.lightforeground,
  },
  action: { marginTop: -25, paddingHorizontal: 8, alignSelf: 'center' },
  label: { color: palette.darkred },
  // Has its own background, since there is often a keypad behind it.
  change: {
    marginTop: 16,
    gap: 12,
    padding: 16,
    alignItems: 'center',
    borderRadius: 15,
    backgroundColor: palette.lightforeground,
  },
});
