import type { Routes } from '../../shell/NavigationService';
import type { AuthScreenProps } from '../../shell/wrappers';
import { useIfFocused } from '../../ui/hooks/useIfFocused';
import { CodeStep } from './code/CodeStep';
import { useVerification } from './code/useVerification';
import { logSignInStep } from './step/logSignInStep';

/** Verifies a new number, or a known one before a password reset. */
export function Otp({ actions, navigation, ...store }: AuthScreenProps<Routes['Otp']>) {
  const { mobile_number = '' } = store.userReducer.userData;
  const { loading, verify, stopLoading, cancel } = useVerification(
    mobile_number,
    'verify_mobile',
    actions,
    navigation,
  );
  const [ifFocused] = useIfFocused();
  const isReset = navigation.state.params?.from === 'forgotPassword';

  const verifyOTPClick = (otp: string) => {
    logSignInStep('otp_submit');
    if (!isReset) return verify(otp);
    const openNextStep = ifFocused(({ phone_verified }: { phone_verified?: boolean }) => {
      if (!phone_verified) return;
      navigation.navigate('ForgotPassword', { otp, transition: 'bottomTransition' });
    });
    void actions.validateOtp({ otp, mobile_number }, openNextStep);
  };

  const resendOTPClick = () => {
    logSignInStep('otp_resend');
    cancel();
    void actions.sendOTP(mobile_number, undefined, undefined, 'resend');
  };

  const changeNumber = () => {
    logSignInStep('otp_change_number');
    cancel();
    navigation.navigate('EnterMobile');
  };

  return (
    <CodeStep
      navigation={navigation}
      picture={require('../../imagesv2/authentication/otp_pic.svg')}
      mobileNumber={mobile_number}
      loading={loading}
      onCode={verifyOTPClick}
      onResend={resendOTPClick}
      link={isReset ? undefined : { label: 'Change number', onPress: changeNumber }}
      maintenanceStatus={store.commonReducer.serverMaintenances}
      retry={() => void actions.onServiceMaintanenceCheck(stopLoading)}
    />
  );
}
