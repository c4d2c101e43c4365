/*
 * Shows the sign-in step for the one-time code, with a NEXT button, a resend countdown and an
 * optional link. The typed code is kept twice: the state drives the button, while a ref gives
 * `verify` the latest text. The cells and NEXT both end in `verify`, which clears the shown error
 * and passes the code to `onCode`. Once the countdown reaches zero, a Resend link takes its place,
 * and `resend` starts the cycle again. Requests and the `loading` flag belong to the parent.
 */
import { useRef, useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { hideErrorMessage } from '../../../api/common';
import { formatSeconds } from '../../../core/format/countDown';
import { type RootState, store } from '../../../core/store';
import type { Navigation } from '../../../shell/NavigationService';
import { Button } from '../../../ui/Button';
import { OTPTextView } from '../../../ui/forms/OTPTextView';
import { useCountdown } from '../../../ui/hooks/useCountdown';
import { TextView } from '../../../ui/TextView';
import { bold, tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { SignInStep } from '../step/SignInStep';
import { StepLink } from '../step/StepLink';

/**
 * The props left over go on to SignInStep. Those written after the `{...step}` spread win over a
 * value from the caller.
 */
interface CodeStepProps extends Omit<
  ComponentProps<typeof SignInStep>,
  'action' | 'children' | 'color' | 'line' | 'title'
> {
  navigation: Pick<Navigation, 'addListener'>;
  mobileNumber?: string;
  loading: boolean;
  /** Called when the code is complete, and when the user taps NEXT. */
  onCode: (code: string) => void;
  onResend: () => void;
  link?: { label: string; onPress: () => void };
}

/**
 * Below this length NEXT is disabled and explains itself in a toast: "" asks for the OTP, "12"
 * asks for 4 digits. The toast text repeats the number, so change both together.
 */
const CODE_LENGTH = 4;
/** In seconds. */
const RESEND_DELAY = 30;

export function CodeStep({
  navigation,
  mobileNumber = '',
  loading,
  onCode,
  onResend,
  link,
  ...step
}: CodeStepProps) {
  const isSent = useSelector((state: RootState) => state.userReducer.isOtpSent);
  const [code, setCode] = useState('');
  // A code from an SMS is verified before React has updated `code`.
  const latestCode = useRef(code);
  const [secondsLeft, restartTimer] = useCountdown(RESEND_DELAY);
  // Serves as the `key` of the cells. A new value makes React mount them afresh, which drops any
  // text they keep themselves.
  const [resends, setResends] = useState(0);

  const handleChange = (text: string) => {
    latestCode.current = text;
    setCode(text);
  };
  // The default is evaluated at call time, so a call without an argument reads the newest text.
  // NEXT therefore calls `verify()` through an arrow function, which keeps the press event from
  // arriving as `text`.
  const verify = (text = latestCode.current) => {
    store.dispatch(hideErrorMessage());
    onCode(text);
  };
  const resend = () => {
    restartTimer();
    // Makes room for the new code.
    handleChange('');
    setResends(resends + 1);
    onResend();
  };

  return (
    <SignInStep
      {...step}
      color="#1A89C8"
      title={`OTP ${isSent ? '' : 'not '}sent to ${mobileNumber}`}
      subtitle={isSent ? 'Punch in those digits below.' : 'Tap Resend later to get one.'}
      scrollsToEnd={secondsLeft === 0}
      action={
        <>
          <Button
            tertiary
            label="NEXT"
            enablethrottle
            loading={loading}
            onPress={() => verify()}
            disabled={code.length < CODE_LENGTH}
            disabledWithFeedBack
            disabledToastTitle="Invalid Request"
            disabledToastBody={code ? 'Please enter 4 digit number' : 'Please enter OTP to proceed'}
          />
          {link && <StepLink {...link} color={palette.ink} />}
        </>
      }
    >
      <OTPTextView
        key={resends}
        navigation={navigation}
        handleTextChange={handleChange}
        verifyOTPClick={verify}
        offTintColor="transparent"
        containerStyle={styles.cells}
        textInputStyle={styles.cell}
      />
      <View style={styles.resend}>
        {secondsLeft > 0 ? (
          <TextView small style={styles.countdown}>
            {formatSeconds(secondsLeft)}
          </TextView>
        ) : (
          <StepLink label="Resend" color={palette.ink} onPress={resend} />
        )}
      </View>
    </SignInStep>
  );
}

const styles = StyleSheet.create({
  cells: { justifyContent: 'center' },
  cell: {
    width: 56,
    height: 56,
    borderRadius: 8,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
    fontFamily: bold,
    fontSize: 24,
    color: palette.ink,
    // The colour of the focus outline in browsers.
    outlineColor: '#fff',
  },
  countdown: { ...tabular, color: palette.ink },
  resend: { height: 44, marginTop: 8, alignItems: 'center', justifyContent: 'center' },
});
