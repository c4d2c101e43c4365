import { Image } from 'expo-image';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import {
  type AadhaarFailure,
  getAadhaarFailure,
  getAadhaarRefusal,
  notVerified,
} from '../../core/aadhaarOutcome';
import { callAllEvents } from '../../core/analytics';
import { isFromRestrictedState } from '../../core/paidPlay';
import { sameId } from '../../core/records/id';
import type { UserData } from '../../core/records/user';
import type { RootState } from '../../core/store';
import { NavigationService, type Routes } from '../../shell/NavigationService';
import type { AppScreenProps } from '../../shell/wrappers';
import { AboveKeyboard } from '../../ui/AboveKeyboard';
import { Button } from '../../ui/Button';
import { card } from '../../ui/card';
import { contactPage } from '../../ui/contactPage';
import { EmptyState } from '../../ui/EmptyState';
import { HelpButton } from '../../ui/HelpButton';
import { Icon } from '../../ui/Icon';
import { IconButton } from '../../ui/IconButton';
import { miscIcons } from '../../ui/icons';
import { Loader } from '../../ui/Loader';
import { palette } from '../../ui/palette';
import { Screen } from '../../ui/Screen';
import { ScreenModal } from '../../ui/ScreenModal';
import { Scroll } from '../../ui/Scroll';
import { Sheet } from '../../ui/Sheet';
import { TextView } from '../../ui/TextView';
import { UnsavedAlert } from '../../ui/UnsavedAlert';
import { useInsets } from '../../ui/useInsets';
import { WebPage } from '../../ui/WebPage';
import { useUnsavedChangesGuard } from '../../ui/useUnsavedChangesGuard';
import { useWhenFocused } from '../../ui/useWhenFocused';
import { AadhaarUploadChooser } from './aadhaar/AadhaarUploadChooser';
import { ConsentCard } from './aadhaar/ConsentCard';
import { useWaitForProfile } from './useWaitForProfile';

/** In ms. The server needs this long to receive the result from DigiLocker. */
const PROFILE_DELAY = 2000;
/** How often the profile is requested if the server does not respond. */
const PROFILE_ATTEMPTS = 3;

/** Verifies the user's identity by Aadhaar, on the web page of DigiLocker. */
export function KycAadhaar(props: AppScreenProps<Routes['KycAadhaar']>) {
  const { navigation, actions, userReducer } = props;
  const { userData } = userReducer;
  const { fromScreen, depositAmount } = navigation.state.params ?? {};
  const { initiate, success, uri, userId } = useSelector(
    (state: RootState) => state.kycReducer.aadhaar,
  );
  const [overlay, setOverlay] = useState<'consent' | 'upload'>();
  const [isFinishing, setFinishing] = useState(false);
  const handledUri = useRef('');
  const whenFocused = useWhenFocused();
  const { top, bottom } = useInsets();
  // The page may belong to the previously signed-in user.
  const hasPage = success && sameId(userId, userData.id);
  const guard = useUnsavedChangesGuard(hasPage);

  const reportOpened = useEffectEvent(() => callAllEvents('aadhaar_open', userData.id));
  useEffect(() => reportOpened(), []);

  const showFailure = ({ title, description }: AadhaarFailure) =>
    actions.showErrorMessage({ title, description });
  const closePage = () => {
    showFailure(notVerified);
    actions.resetAadhaarStateAction();
  };
  const leave = () => {
    if (hasPage) {
      callAllEvents('aadhaar_verify_failed', userData.id, { reason: 'Back button press' });
      closePage();
      return;
    }
    void actions.getProfile();
    navigation.goBack();
  };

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
  const finish = (user?: UserData) => {
    setFinishing(false);
    // The next attempt may get the same address.
    handledUri.current = '';
    const failure = getAadhaarFailure(user);
    if (failure) {
      callAllEvents('aadhaar_verify_failed', userData.id, { reason: failure.reason });
      whenFocused(() => showFailure(failure));
    } else {
      callAllEvents('aadhaar_verify_success', userData.id);
      whenFocused(() => openNextScreen(user ?? {}));
    }
  };
  const loadProfile = (attemptsLeft: number) =>
    void actions.getProfile((response) => {
      // After a failed request, the user may still be verified.
      const hasFailed = !response || ('status' in response && Number(response.status) >= 500);
      if (hasFailed && attemptsLeft > 1)
        setTimeout(() => loadProfile(attemptsLeft - 1), PROFILE_DELAY);
      else finish(response as UserData);
    });
  const handleNavigation = (address: string) => {
    // The web view reports the same address more than once.
    if (!address.includes('callback') || handledUri.current === uri) return;
    handledUri.current = uri;
    actions.resetAadhaarStateAction();
    setFinishing(true);
    setTimeout(() => loadProfile(PROFILE_ATTEMPTS), PROFILE_DELAY);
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
      <Screen title="" onBack={navigation.goBack} right={<HelpButton />}>
        <EmptyState
          imageUrl={require('../../imagesv2/ui/attention.svg')}
          width={140}
          height={120}
          description="Your state's law does not allow paid leagues or deposits. You can still play free leagues."
        >
          <Button primary sm width={200} label="OKAY" onPress={navigation.goBack} />
        </EmptyState>
      </Screen>
    );
  }
  const refusal = getAadhaarRefusal(userData);
  if (refusal && !hasPage && !isFinishing) {
    return (
      <Screen title="" onBack={leave} right={<HelpButton />}>
        <EmptyState
          imageUrl={require('../../imagesv2/ui/attention.svg')}
          width={140}
          height={120}
          description={refusal.description}
        >
          <Button
            primary
            sm
            width={200}
            label="CONTACT US"
            onPress={() => NavigationService.navigate('StaticWebView', contactPage(userData))}
          />
        </EmptyState>
      </Screen>
    );
  }
  return (
    <Screen title="" onBack={leave} right={<HelpButton />}>
      {initiate || isFinishing ? (
        <Loader description="Loading..." />
      ) : (
        <>
          <View style={styles.full}>
            <Scroll contentContainerStyle={styles.intro}>
              <Image
                source={require('../../imagesv2/kyc/before-we-play.svg')}
                style={styles.picture}
              />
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
        onClose={() => setOverlay((now) => (now === 'upload' ? undefined : now))}
      >
        <View style={styles.chooser}>
          <AadhaarUploadChooser
            {...{ userData, navigation }}
            onClose={() => setOverlay(undefined)}
          />
        </View>
      </Sheet>
      {hasPage && (
        <ScreenModal onBack={leave}>
          <View style={[styles.window, { paddingTop: top, paddingBottom: bottom }]}>
            <View style={[styles.head, styles.white]}>
              <IconButton accessibilityLabel="Close" width={46} height={46} onPress={closePage}>
                <Icon name={miscIcons.close} width={24} height={24} fillColor="#6B7280" />
              </IconButton>
              <TextView h3 accessibilityRole="header" style={styles.dark}>
                DigiLocker
              </TextView>
            </View>
            <AboveKeyboard>
              <WebPage source={{ uri }} onNavigate={handleNavigation} style={styles.white} />
            </AboveKeyboard>
          </View>
        </ScreenModal>
      )}
      <UnsavedAlert guard={guard} />
    </Screen>
  );
}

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
  // Dark, since the phone's navigation buttons are white.
  window: { flex: 1, backgroundColor: palette.background },
  white: { backgroundColor: '#fff' },
  head: { height: 46, flexDirection: 'row', alignItems: 'center' },
  dark: { color: palette.ink },
});
