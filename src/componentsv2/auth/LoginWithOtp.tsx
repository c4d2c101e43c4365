/*
 * Signs the user in with a code sent to the stored number. `useVerification` holds the state of
 * the check, and `CodeStep` hands over entered codes, which are ignored while a check is running.
 */
import { callAllEvents } from '../../core/analytics';
import type { AuthScreenProps } from '../../shell/wrappers';
import { CodeStep } from './code/CodeStep';
import { useVerification } from './code/useVerification';
import { returnToEnterMobile } from './step/leaveSignUp';

export function LoginWithOtp({ actions, navigation, userReducer }: AuthScreenProps) {
  const { mobile_number = '', profile_photo_small, is_password_availabe } = userReducer.userData;
  const { loading, verify, cancel } = useVerification(
    mobile_number,
    'login_with_otp',
    actions,
    navigation,
  );

  const resendOTPClick = () => {
    callAllEvents('login_otp_resend');
    // Drops the running check first, so its result can't interfere with the new code.
    cancel();
    // Passes no target screen and no navigation, since the user is already where the code is
    // entered.
    void actions.sendOTP(mobile_number, undefined, undefined, 'resend');
  };

  const usePassword = () => {
    callAllEvents('otp_login_with_password');
    cancel();
    navigation.navigate('LoginWithPassword');
  };

  return (
    <CodeStep
      navigation={navigation}
      onLogout={() => returnToEnterMobile(navigation)}
      picture={profile_photo_small}
      isPhoto
      mobileNumber={mobile_number}
      loading={loading}
      onCode={(code) => !loading && verify(code)}
      onResend={resendOTPClick}
      link={
        is_password_availabe ? { label: 'Login With Password', onPress: usePassword } : undefined
      }
    />
  );
}
