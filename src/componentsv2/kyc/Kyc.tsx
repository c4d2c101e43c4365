import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { wait } from '../../core/async/wait';
import { isPlaystoreBuild } from '../../core/config';
import { FocusEvents } from '../../shell/NavigationService';
import type { AppScreenProps } from '../../shell/wrappers';
import { Button } from '../../ui/Button';
import { useEnsureLoaded } from '../../ui/hooks/useEnsureLoaded';
import { useLoad } from '../../ui/hooks/useLoad';
import { useSubmit } from '../../ui/hooks/usePending';
import { Icon } from '../../ui/Icon';
import { HelpButton } from '../../ui/layout/HelpButton';
import { Screen } from '../../ui/layout/Screen';
import { Scroll } from '../../ui/layout/Scroll';
import { Loader } from '../../ui/Loader';
import { TextView } from '../../ui/TextView';
import { footerStyle } from '../../ui/theme/footerStyle';
import { miscIcons } from '../../ui/theme/icons';
import { palette } from '../../ui/theme/palette';
import { getKycState } from './hub/getKycState';
import { KycProofCard } from './hub/KycProofCard';

const todos = {
  add: 'Add the above details to proceed',
  correct: 'Correct the rejected details to proceed',
};

/** Lists the identity proofs with their status, and submits them for verification. */
export function Kyc({ navigation, actions, userReducer }: AppScreenProps) {
  const { userData } = userReducer;
  const [wasSent, setSent] = useState(false);
  useEnsureLoaded(userReducer.userProfileLoaded, () => actions.getProfile());
  // Also when the app returns to the foreground: the check may take until the next day.
  useLoad(async () => {
    await wait(3000);
    return actions.getWithdrawInfo();
  });
  const state = getKycState(userData, isPlaystoreBuild, wasSent);
  const { isVerified, isSubmitted, todo } = state;
  const openProof = (proof: string) => () =>
    navigation.navigate('KycEmail', { action_type: proof });

  const [isSending, submit] = useSubmit(async () => {
    const request = { initiate_verification: true, is_playstore_build: isPlaystoreBuild } as const;
    if (!(await actions.kycAddBankDetailsVerification(request))) return;
    setSent(true);
    void actions.kycUpdateProfile();
    // By then, the server has checked most proofs.
    setTimeout(() => void actions.kycUpdateProfile(), 6000);
  });
  const label = isSubmitted
    ? 'SUBMITTED'
    : isVerified
      ? "VERIFIED. Let's Go"
      : 'Submit for Verification';

  return (
    <Screen title="KYC Verification" onBack={navigation.goBack} right={<HelpButton />}>
      <FocusEvents onWillFocus={() => setSent(false)} />
      {!userReducer.userProfileLoaded ? (
        <Loader description="Loading your details" contentName="Your details" />
      ) : (
        <>
          <View style={styles.page}>
            <Scroll
              onRefresh={() => void actions.getWithdrawInfo()}
              contentContainerStyle={styles.proofs}
            >
              <KycProofCard
                picture={require('../../imagesv2/kyc/email.svg')}
                title="Email Address"
                description="Required for communication & to send receipts"
                status={state.email}
                onPress={openProof('email')}
              />
              {!isPlaystoreBuild && <View style={styles.divider} />}
              <KycProofCard
                picture={require('../../imagesv2/kyc/pan-card.svg')}
                title="PAN Card"
                description={
                  (state.pan === 'rejected' && userData.pan_description) ||
                  'Required for Tax compliance'
                }
                status={state.pan}
                onPress={openProof('pan')}
              />
              {!isPlaystoreBuild && (
                <KycProofCard
                  picture={require('../../imagesv2/kyc/bank.svg')}
                  title="Bank Details"
                  description={
                    (state.bank === 'rejected' && userData.beneficiary_description) ||
                    'Required to transfer withdrawal amount'
                  }
                  status={state.bank}
                  onPress={openProof('bank')}
                />
              )}
              <TextView extraSmall align="center" opacity={0.6} lineHeight={18} mt={8}>
                {"As per the State Government' law, we need to verify that\n"}
                {'you are not from a restricted state and\nyou are above 18 years old'}
              </TextView>
            </Scroll>
          </View>
          {todo && (
            <View style={styles.todo}>
              <Icon name={miscIcons.exclamation} width={20} height={20} fillColor={palette.ink} />
              <TextView smallBold style={styles.dark}>
                {todos[todo]}
              </TextView>
            </View>
          )}
          <View style={styles.foot}>
            {todo === 'add' && (
              <TextView extraSmall align="center" opacity={0.8} lineHeight={16}>
                This takes about 2 minutes. Keep your PAN card ready.
              </TextView>
            )}
            <Button
              primary
              disabled={!state.canPress}
              loading={isSending}
              label={label}
              textTransform="uppercase"
              onPress={isVerified ? navigation.goBack : submit}
            />
          </View>
        </>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  proofs: { flexGrow: 1, gap: 12, padding: 16 },
  divider: { height: 1, marginVertical: 4, backgroundColor: 'rgba(255, 255, 255, 0.4)' },
  todo: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    backgroundColor: '#FFBD55',
  },
  dark: { color: palette.ink },
  foot: { ...footerStyle, gap: 12 },
});
