import { useState } from 'react';

import type { AuthScreenProps } from '../../shell/wrappers';
import { CodeStep } from './CodeStep';
import { noteStep } from './noteStep';

interface Params {
  /** "forgotPassword": the code is for a new password and signs nobody in. */
  from: string;
}

/** Proves a new number, or the number of somebody who has forgotten the password. */
export function Otp({ actions, navigation, ...store }: AuthScreenProps<Params>) {
  const { mobile_number = '' } = store.userReducer.userData;
  const [loading, setLoading] = useState(false);
  const isReset = navigation.state.params?.from === 'forgotPassword';

  const verifyOTPClick = (otp: string) => {
    noteStep('otp_submit');
    if (isReset) {
      void actions.validateOtp({ otp, mobile_number }, ({ phone_verified }) => {
        if (!phone_verified) return;
        navigation.navigate('ForgotPassword', { otp, transition: 'bottomTransition' });
      });
      return;
    }
    setLoading(true);
    const fail = () => setLoading(false);
    void actions.verifyMobile(otp, mobile_number, navigation.navigate, 'verify_mobile', fail);
  };

  const resendOTPClick = () => {
    noteStep('otp_resend');
    void actions.sendOTP(mobile_number, undefined, undefined, 'resend');
  };

  const changeNumber = () => {
    noteStep('otp_change_number');
    navigation.navigate('EnterMobile', { loading: false });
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
      retry={() => void actions.onServiceMaintanenceCheck(() => setLoading(false))}
    />
  );
}
