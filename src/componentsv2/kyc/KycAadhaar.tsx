import { Image } from 'expo-image';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  type AadhaarFailure,
  getAadhaarFailure,
  getAadhaarRefusal,
  notVerified,
} from '../../core/aadhaarOutcome';
import { callAllEvents } from '../../core/analytics';
import { isFromRestrictedState } from '../../core/money/paidPlay';
import type { UserData } from '../../core/records/user';
import { NavigationService, type Routes } from '../../shell/NavigationService';
import type { AppScreenProps } from '../../shell/wrappers';
import { contactPage } from '../../ui/account/contactPage';
import { Button } from '../../ui/Button';
import { EmptyState } from '../../ui/EmptyState';
import { useUnsavedChangesGuard } from '../../ui/hooks/useUnsavedChangesGuard';
import { useWhenFocused } from '../../ui/hooks/useWhenFocused';
import { HelpButton } from '../../ui/layout/HelpButton';
import { Screen } from '../../ui/layout/Screen';
import { Scroll } from '../../ui/layout/Scroll';
import { Loader } from '../../ui/Loader';
import { Sheet } from '../../ui/overlays/Sheet';
import { UnsavedAlert } from '../../ui/overlays/UnsavedAlert';
import { TextView } from '../../ui/TextView';
import { card } from '../../ui/theme/card';
import { palette } from '../../ui/theme/palette';
import { AadhaarUploadChooser } from './aadhaar/AadhaarUploadChooser';
import { ConsentCard } from './aadhaar/ConsentCard';
import { DigiLockerPage } from './aadhaar/DigiLockerPage';
import { useDigiLocker } from './aadhaar/useDigiLocker';
import { useWaitForProfile } from './useWaitForProfile';

/** Verifies the user's identity by Aadhaar, on the web page of DigiLocker. */
export function KycAadhaar(props: AppScreenProps<Routes['KycAadhaar']>) {
  const { navigation, actions, userReducer } = props;
  const { userData } = userReducer;
  const { fromScreen, depositAmount } = navigation.state.params ?? {};
  const [overlay, setOverlay] = useState<'consent' | 'upload'>();
  const whenFocused = useWhenFocused();
  const reportOpened = useEffectEvent(() => callAllEvents('aadhaar_open', userData.id));
  useEffect(() => reportOpened(), []);

  const openNextScreen = (user: UserData) => {
    navigation.goBack();
    if (fromScreen === 'AddMoney') {
      NavigationService.navigate('AddMoney', { deposit_amount: depositAmount });
    } else if (fromScreen === 'Withdraw') {
      const hasAllProofs = user.email_verified && user.pan_status === 'Verified';
      NavigationService.navigate(hasAllProofs ? 'Withdraw' : 'Kyc');
    } else if (fromScreen) {
      NavigationService.navigateByName(fromScreen);
    }
  };
  // Users from restricted states may not pay, but they need this check for a withdrawal.
  const isBarred = fromScreen !== 'Withdraw' && isFromRestrictedState(userReducer);
  /** Verified users skip the check, since they could only lose their status by it. */
  const skipIfVerified = (user: UserData) =>
    user.aadhar_status === 'Verified' && !isBarred && openNextScreen(user);
  const isProfileLoaded = useWaitForProfile(skipIfVerified);
  const skipOnOpen = useEffectEvent(() => isProfileLoaded && skipIfVerified(userData));
  useEffect(() => void skipOnOpen(), []);

  const showFailure = ({ title, description }: AadhaarFailure) =>
    actions.showErrorMessage({ title, description });
  const digiLocker = useDigiLocker(userData, actions, (user) => {
    const failure = getAadhaarFailure(user);
    if (failure) {
      callAllEvents('aadhaar_verify_failed', userData.id, { reason: failure.reason });
      whenFocused(() => showFailure(failure));
    } else {
      callAllEvents('aadhaar_verify_success', userData.id);
      whenFocused(() => openNextScreen(user ?? {}));
    }
  });
  const isPageOpen = digiLocker.uri !== undefined;
  const guard = useUnsavedChangesGuard(isPageOpen);
  const closePage = () => {
    showFailure(notVerified);
    actions.resetAadhaarStateAction();
  };
  const leave = () => {
    void actions.getProfile();
    navigation.goBack();
  };

  if (!isProfileLoaded) {
    return (
      <Screen title="" onBack={navigation.goBack}>
        <Loader description="Loading your details" contentName="Your details" />
      </Screen>
    );
  }
  if (isBarred) {
    return (
      <Refusal
        text="Your state's law does not allow paid leagues or deposits. You can still play free leagues."
        buttonLabel="OKAY"
        onPress={navigation.goBack}
        onBack={navigation.goBack}
      />
    );
  }
  const refusal = getAadhaarRefusal(userData);
  if (refusal && !isPageOpen && !digiLocker.isFinishing) {
    return (
      <Refusal
        text={refusal.description}
        buttonLabel="CONTACT US"
        onPress={() => NavigationService.navigate('StaticWebView', contactPage(userData))}
        onBack={leave}
      />
    );
  }
  return (
    <Screen title="" onBack={leave} right={<HelpButton />}>
      {digiLocker.isOpening || digiLocker.isFinishing ? (
        <Loader description="Loading..." />
      ) : (
        <>
          <Introduction />
          <View style={styles.ways}>
            <Button
              primary
              disabled={overlay === 'consent'}
              label="Continue with Digilocker"
              textTransform="uppercase"
              onPress={() => {
                callAllEvents('aadhaar_get_otp_pressed', userData.id);
                setOverlay('consent');
              }}
            />
            <TextView small opacity={0.6} mt={12}>
              or
            </TextView>
            <TextView small mt={8}>
              Mobile number not linked with Aadhaar?
            </TextView>
            <Button hyperlink onPress={() => setOverlay('upload')}>
              <TextView small underline style={styles.green}>
                Tap here to upload Aadhaar image
              </TextView>
            </Button>
          </View>
        </>
      )}

      {overlay === 'consent' && (
        <ConsentCard
          onClose={() => setOverlay(undefined)}
          onAgree={() => {
            setOverlay(undefined);
            callAllEvents('digilocker_consent_got_it', userData.id);
            void actions.getAadhaarKycUriAsync();
          }}
        />
      )}
      <Sheet
        isOpen={overlay === 'upload'}
        onClose={() => setOverlay((current) => (current === 'upload' ? undefined : current))}
      >
        <View style={styles.chooser}>
          <AadhaarUploadChooser
            {...{ userData, navigation }}
            onClose={() => setOverlay(undefined)}
          />
        </View>
      </Sheet>
      {digiLocker.uri !== undefined && (
        <DigiLockerPage
          uri={digiLocker.uri}
          onNavigate={digiLocker.handleNavigation}
          onBack={() => {
            callAllEvents('aadhaar_verify_failed', userData.id, { reason: 'Back button press' });
            closePage();
          }}
          onClose={closePage}
        />
      )}
      <UnsavedAlert guard={guard} />
    </Screen>
  );
}

interface RefusalProps {
  text: string;
  buttonLabel: string;
  onPress: () => void;
  onBack: () => void;
}

const Refusal = ({ text, buttonLabel, onPress, onBack }: RefusalProps) => (
  <Screen title="" onBack={onBack} right={<HelpButton />}>
    <EmptyState
      imageUrl={require('../../imagesv2/ui/attention.svg')}
      width={140}
      height={120}
      description={text}
    >
      <Button primary sm width={200} label={buttonLabel} onPress={onPress} />
    </EmptyState>
  </Screen>
);

const Introduction = () => (
  <View style={styles.full}>
    <Scroll contentContainerStyle={styles.intro}>
      <Image source={require('../../imagesv2/kyc/before-we-play.svg')} style={styles.picture} />
      <TextView h1 align="center" accessibilityRole="header" style={styles.green}>
        Before we play
      </TextView>
      <TextView small align="center" opacity={0.8}>
        as per government laws, we need to verify these
      </TextView>
      <View style={[card, styles.facts]}>
        {['✒️ Your Name', '📌 Your State', '🗓️ Your Date of Birth'].map((fact, index) => (
          <TextView key={fact} h3 style={[styles.fact, index > 0 && styles.next]}>
            {fact}
          </TextView>
        ))}
      </View>
      <TextView small align="center" opacity={0.8} lineHeight={20} mh={24}>
        with the help of Aadhaar. Your data will be encrypted and won&apos;t be shared. 🔒
      </TextView>
      <TextView extraSmall align="center" opacity={0.8}>
        It takes about 2 minutes.
      </TextView>
    </Scroll>
  </View>
);

const styles = StyleSheet.create({
  full: { flex: 1 },
  intro: { flexGrow: 1, gap: 12, padding: 16 },
  picture: { alignSelf: 'center', width: 120, height: 120 },
  green: { color: palette.secondary },
  facts: { marginVertical: 4 },
  fact: { paddingVertical: 12, paddingHorizontal: 16 },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: palette.divider },
  ways: { alignItems: 'center', padding: 16, paddingBottom: 8 },
  chooser: { padding: 12 },
});
