/*
 * Takes the code that was emailed to the user and has the server check it. The code is kept twice:
 * the state redraws the step and enables the button, and the ref supplies the request. An accepted
 * code calls `onVerified` and then updates the profile. The user can also request another code
 * once the countdown has ended, or go back to change the address.
 */
import { Image } from 'expo-image';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import { formatSeconds } from '../../../core/format/countDown';
import type { Id } from '../../../core/records/id';
import { Button } from '../../../ui/Button';
import { emptyCells } from '../../../ui/forms/codeCells';
import { OTPTextView } from '../../../ui/forms/OTPTextView';
import { useCountdown } from '../../../ui/hooks/useCountdown';
import { useSubmit } from '../../../ui/hooks/usePending';
import { FooterButton } from '../../../ui/layout/FooterButton';
import { KeyboardAware } from '../../../ui/layout/KeyboardAware';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

interface EmailCodeStepProps {
  userId?: Id;
  actions: Actions;
  /**
   * The address shown to the user and used again by `resend`, so a new code goes to the same
   * place.
   */
  sentTo: string;
  onVerified: () => void;
  onChangeEmail: () => void;
}

export function EmailCodeStep(props: EmailCodeStepProps) {
  const { userId, actions, sentTo, onVerified, onChangeEmail } = props;
  const [code, setCode] = useState('');
  // `OTPTextView` calls `verify` before `code` contains the last digit.
  const latestCode = useRef(code);
  // While seconds are left, the time takes the place of the resend button, so no other code can be
  // requested.
  const [secondsLeft, restartCountdown] = useCountdown(30);

  const [isVerifying, verify] = useSubmit(async () => {
    callAllEvents('kyc_emailotp_submit', userId);
    // If the code is not accepted, the step stays open and the user can correct it.
    if (!(await actions.kycEmailOtp(latestCode.current))) return;
    // Comes before the profile update, which is not awaited, so a slow or failed update does not
    // hold the user back after the code was accepted.
    onVerified();
    void actions.kycUpdateProfile();
  });
  // Sets both copies, which have to stay the same: the button is enabled by the length of one, and
  // the other is sent. The ref changes at once, but the state only with the next render.
  const changeCode = (text: string) => {
    latestCode.current = text;
    setCode(text);
  };
  // The countdown restarts before the request and without regard to its result. This hides the
  // button right away, so repeated presses do not send several emails, but the user also has to
  // wait after a failed request.
  const resend = () => {
    callAllEvents('resend_ver_email_link', userId);
    restartCountdown();
    void actions.kycEmail(sentTo);
  };

  // The button needs as many characters as `emptyCells` has cells, so the length of a code is not
  // repeated here.
  return (
    <KeyboardAware
      footer={
        <FooterButton
          label="NEXT"
          disabled={code.length !== emptyCells.length}
          loading={isVerifying}
          onPress={verify}
        />
      }
    >
      <View style={[card, styles.card]}>
        <TextView h2 align="center" accessibilityRole="header">
          Verification OTP Sent
        </TextView>
        <Image
          source={require('../../../imagesv2/kyc/code-sent.svg')}
          contentFit="contain"
          style={styles.picture}
        />
        <TextView small align="center" lineHeight={22}>
          {'Please enter the verification OTP sent to\n'}
          <TextView smallBold style={styles.address}>
            {sentTo}
          </TextView>
        </TextView>
        <OTPTextView
          handleTextChange={changeCode}
          verifyOTPClick={verify}
          containerStyle={styles.cells}
          textInputStyle={styles.cell}
        />
        {secondsLeft > 0 ? (
          <TextView small style={styles.countdown}>
            {formatSeconds(secondsLeft)}
          </TextView>
        ) : (
          <Button hyperlink label="Resend" fontSize={14} onPress={resend} />
        )}
        <View style={styles.notice}>
          <TextView extraSmallBold lineHeight={18} style={styles.dark}>
            🔍Please check all folders in your email like Social, Promotions, Junk & Spam to find
            verification email📧
          </TextView>
        </View>
      </View>
      <View style={styles.change}>
        <TextView small>Do you want to</TextView>
        <Button
          hyperlink
          onPress={() => {
            callAllEvents('kyc_change_email', userId);
            onChangeEmail();
          }}
        >
          <TextView smallBold style={styles.link}>
            Change email?
          </TextView>
        </Button>
      </View>
    </KeyboardAware>
  );
}

/**
 * In `countdown`, the line height equals the height of 44, which centres the text on iOS too,
 * where `textAlignVertical` has no effect.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 12, margin: 16, marginBottom: 8, padding: 16 },
  picture: { width: 140, height: 120 },
  address: { color: '#74ECD7' },
  cells: { justifyContent: 'center' },
  cell: {
    width: 48,
    height: 48,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 6,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
    fontSize: 18,
  },
  countdown: {
    height: 44,
    textAlignVertical: 'center',
    lineHeight: 44,
    ...tabular,
  },
  notice: { alignSelf: 'stretch', padding: 8, borderRadius: 6, backgroundColor: palette.help },
  dark: { color: palette.ink },
  change: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  link: { color: '#8AA8FF' },
});
