import { useState } from 'react';

import { callAllEvents } from '../../core/analytics';
import type { AuthScreenProps } from '../../shell/wrappers';
import { CodeStep } from './CodeStep';
import { backToNumber } from './leave';

/** Signs in a returning user with a code. */
export function LoginWithOtp({ actions, navigation, userReducer }: AuthScreenProps) {
  const { mobile_number = '', profile_photo_small, is_password_availabe } = userReducer.userData;
  const [loading, setLoading] = useState(false);

  const verifyOTPClick = (otp: string) => {
    if (loading) return;
    setLoading(true);
    const fail = () => setLoading(false);
    void actions.verifyMobile(otp, mobile_number, navigation.navigate, 'login_with_otp', fail);
  };

  const resendOTPClick = () => {
    callAllEvents('login_otp_resend');
    void actions.sendOTP(mobile_number, undefined, undefined, 'resend');
  };

  const usePassword = () => {
    callAllEvents('otp_login_with_password');
    navigation.navigate('LoginWithPassword');
  };

  return (
    <CodeStep
      navigation={navigation}
      onLogout={() => backToNumber(navigation)}
      picture={profile_photo_small}
      isPhoto
      mobileNumber={mobile_number}
      loading={loading}
      onCode={verifyOTPClick}
      onResend={resendOTPClick}
      link={
        is_password_availabe ? { label: 'Login With Password', onPress: usePassword } : undefined
      }
    />
  );
}
