import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider, useSelector } from 'react-redux';

import { exitApp } from '../api/clubTalk/exitApp';
import { endRunningTalk } from '../api/clubTalk/loadRunningTalk';
import '../api/http/interceptors';
import { registerPushHandlers } from '../api/push/handlers';
import { handleInitialTap } from '../api/push/taps';
import { isFromRestrictedState } from '../core/money/paidPlay';
import { store, type RootState } from '../core/store';
import { webSite } from '../core/webSite';
import { crashReporter } from '../platform/crashReporter';
import { device } from '../platform/device';
import { updates } from '../platform/updates';
import { RestrictedStateModal } from '../ui/account/RestrictedStateModal';
import '../ui/animations/prefersReducedMotion';
import { trackTaps } from '../ui/hooks/tapRun';
import { eventHandlers, WaitingTaps } from '../ui/hooks/useAfterRender';
import { ErrorBoundary } from '../ui/layout/ErrorBoundary';
import { FullScreenModal } from '../ui/overlays/FullScreenModal';
import { column } from '../ui/theme/column';
import { loadAppFonts } from '../ui/theme/fonts';
import { palette } from '../ui/theme/palette';
import { captureReferrals, storeInstallSource } from './attribution';
import { checkAndClearCache } from './checkAndClearCache';
import { createDepositGate, getGateStep, hasLocationGate, storeGateDecision } from './depositGate';
import { GestureRoot } from './GestureRoot';
import { getFocusedRoute, type NavigationState } from './navigation/navigationReducer';
import { RootNavigator } from './navigation/RootNavigator';
import { preloadNextScreen } from './navigation/RouteScreen';
import { NavigationService } from './NavigationService';
import { logScreen, startCrashReports, startRecorder } from './reporting';
import { FeedbackSurveySheet, type GateTrigger, LocationGate } from './rootOverlays';
import { TransactionFilterWatcher } from './TransactionFilterWatcher';
import { UpdateAvailableModal } from './updates/UpdateAvailableModal';
import { UpdateProgressModal } from './updates/UpdateProgressModal';
import { useScriptUpdate } from './updates/useScriptUpdate';

export { store };

// Not awaited, since the first screen has no text.
void loadAppFonts();
captureReferrals();
startCrashReports();
registerPushHandlers();

// Browsers report the safe area only after the first render, and nothing is rendered without it.
const initialMetrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, width: palette.windowWidth, height: palette.windowHeight },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
};

/** In ms. Checking the cache must not slow the start down. */
const CACHE_CHECK_DELAY = 3000;

const gate = createDepositGate();

/** Called when the location check lets the user through. Continues what the user wanted to do. */
function triggerAction(trigger: GateTrigger): void {
  storeGateDecision({ gateActionTriggered: true });
  if (!trigger) return;
  if (trigger.type === 'deposit_bonus') {
    NavigationService.navigate('AddMoney', { deposit_amount: trigger.deposit_amount });
  } else {
    NavigationService.navigate('Leagues', { ...trigger, transition: 'bottomTransition' });
  }
}

/**
 * Leaves the voice room when the user swipes the app away. Its notification keeps the script
 * running, and others would still hear the user. Android also closes the screens for a new display
 * size: then the user has to join again.
 */
const leaveTalkOnClose = () => () => void endRunningTalk();

const preloadQuietly = () => void preloadNextScreen().catch(() => {});

function AppRoot() {
  // Not when the script loads: phones also start it in the background for a push message. The data
  // would be outdated when the user opens the app.
  useState(preloadQuietly);
  const [showIllegalModal, setShowIllegalModal] = useState(false);
  const [isDepositOpen, setDepositOpen] = useState(false);
  const update = useScriptUpdate();

  useEffect(leaveTalkOnClose, []);
  useEffect(() => {
    logScreen('Zorvani');
    const ignoreError = () => {};
    handleInitialTap().catch(ignoreError);
    storeInstallSource().catch(ignoreError);
    startRecorder().catch(ignoreError);
    if (device.os !== 'android') return;
    const timer = setTimeout(() => void checkAndClearCache().catch(ignoreError), CACHE_CHECK_DELAY);
    return () => clearTimeout(timer);
  }, []);

  const handleNavigationChange = useCallback(
    (previousState: NavigationState, currentState: NavigationState) => {
      const previous = getFocusedRoute(previousState);
      const current = getFocusedRoute(currentState);
      // Hides the gate's dialogs when the user leaves its screen. Returning there starts a new
      // check.
      if (hasLocationGate(previous) && previous.name !== current.name) {
        gate.dropCheck();
        setShowIllegalModal(false);
      }
      setDepositOpen(current.name === 'AddMoney');
      const step = getGateStep(previous, current);
      if (step === 'showRestriction') setShowIllegalModal(true);
      // Users who live in a restricted state may not deposit anywhere, so their location does not
      // matter.
      else if (step && !(step.isDeposit && isFromRestrictedState(store.getState().userReducer))) {
        gate.check(step);
      }
      if (current.name !== previous.name) logScreen(current.name);
    },
    [],
  );

  const showRestrictionModal = () => {
    storeGateDecision({ restrictionModalRaised: true });
    setShowIllegalModal(true);
  };
  const leaveDeposit = () => {
    setShowIllegalModal(false);
    // Android only moves the app to the background. Without this, the deposit would still be open
    // when the user returns.
    NavigationService.goBack();
    exitApp();
  };
  const changeState = () => {
    storeGateDecision({ restrictionModalRaised: false });
    setShowIllegalModal(false);
    setTimeout(() => NavigationService.navigate('EditProfile'), 10);
  };

  return (
    <Provider store={store}>
      <GestureRoot
        style={styles.full}
        onStartShouldSetResponderCapture={trackTaps}
        {...eventHandlers}
      >
        <WaitingTaps />
        <SafeAreaProvider initialMetrics={initialMetrics} style={column}>
          {/* An error in one of the overlays must not close the others, or the navigator. */}
          {update.modalVisible && (
            <ErrorBoundary>
              <UpdateProgressModal
                percent={update.percent}
                rebootButtonVisible={update.rebootButtonVisible}
                onRebootPress={update.restart}
              />
            </ErrorBoundary>
          )}
          {update.updateAvailable && update.updateDescription && (
            <ErrorBoundary>
              <UpdateAvailableModal
                updateDescription={update.updateDescription}
                updatePressed={() => void update.showAppUpdateProgress()}
              />
            </ErrorBoundary>
          )}
          <RootNavigator
            ref={NavigationService.setTopLevelNavigator}
            onNavigationStateChange={handleNavigationChange}
            uriPrefix={webSite}
          />
          <ErrorBoundary>
            <FeedbackSurveySheet />
          </ErrorBoundary>
          <ErrorBoundary>
            <LocationGate
              ref={gate.setGate}
              navigation={NavigationService}
              triggerAction={triggerAction}
              showRestrictionModal={showRestrictionModal}
              cachesShowRestrictionModal={() => {}}
            />
          </ErrorBoundary>
          <ErrorBoundary>
            <TransactionFilterWatcher />
          </ErrorBoundary>
          <ErrorBoundary>
            <RestrictedStateGate
              isInRestrictedState={showIllegalModal}
              isDepositOpen={isDepositOpen}
              onPress={leaveDeposit}
              onStateChange={changeState}
            />
          </ErrorBoundary>
        </SafeAreaProvider>
      </GestureRoot>
    </Provider>
  );
}

interface RestrictedStateGateProps {
  /** The location check found the phone in a state where playing for money is illegal. */
  isInRestrictedState: boolean;
  isDepositOpen: boolean;
  onPress: () => void;
  onStateChange: () => void;
}

/** Users who live in a restricted state could neither play with a deposit nor withdraw it. */
function RestrictedStateGate({
  isInRestrictedState,
  isDepositOpen,
  ...actions
}: RestrictedStateGateProps) {
  const { restricted_states } = useSelector(
    (state: RootState) => state.userReducer.restrictedStates,
  );
  const isResident = useSelector(({ userReducer }: RootState) =>
    isFromRestrictedState(userReducer),
  );
  if (!isInRestrictedState && !(isDepositOpen && isResident)) return null;
  return (
    <FullScreenModal transparent>
      <RestrictedStateModal
        buttonLabel="Exit Game"
        showIllegalModal
        isVisitor={!isResident}
        restrictedStates={restricted_states}
        {...actions}
      />
    </FullScreenModal>
  );
}

const styles = StyleSheet.create({ full: { flex: 1, backgroundColor: palette.background } });

export default crashReporter.withTouches(updates.wrap(AppRoot));
