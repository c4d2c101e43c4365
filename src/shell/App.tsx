import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider, useSelector } from 'react-redux';

import '../api/http/interceptors';
import { registerPushHandlers } from '../api/push/handlers';
import { handleInitialTap } from '../api/push/taps';
import { isFromRestrictedState } from '../core/paidPlay';
import { store, type RootState } from '../core/store';
import { webSite } from '../core/webSite';
import { app } from '../platform/app';
import { crashReporter } from '../platform/crashReporter';
import { device } from '../platform/device';
import { updates } from '../platform/updates';
import { ErrorBoundary } from '../ui/ErrorBoundary';
import { loadAppFonts } from '../ui/fonts';
import '../ui/prefersReducedMotion';
import { FullScreenModal } from '../ui/FullScreenModal';
import { palette } from '../ui/palette';
import { RestrictedStateModal } from '../ui/RestrictedStateModal';
import { trackTaps } from '../ui/tapRun';
import { checkAndClearCache } from './checkAndClearCache';
import { FeedbackSurveySheet, type GateTrigger, LocationGate } from './rootOverlays';
import { createDepositGate, getGateStep, hasLocationGate, storeGateDecision } from './depositGate';
import { GestureRoot } from './GestureRoot';
import { preloadNextScreen } from './navigation/RouteScreen';
import { RootNavigator } from './navigation/RootNavigator';
import { getFocusedRoute, type NavigationState } from './navigation/navigationReducer';
import { NavigationService } from './NavigationService';
import { captureReferrals, storeInstallSource } from './attribution';
import { logScreen, startCrashReports, startRecorder } from './reporting';
import { TransactionFilterWatcher } from './TransactionFilterWatcher';
import { UpdateAvailableModal } from './updates/UpdateAvailableModal';
import { UpdateProgressModal } from './updates/UpdateProgressModal';
import { useScriptUpdate } from './updates/useScriptUpdate';

export { store };

// Not waited for: the first screen has no text.
void loadAppFonts();
captureReferrals();
startCrashReports();
registerPushHandlers();

// Browsers tell of the display's safe area a moment later, and until then there would be nothing to see.
const initialMetrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, width: palette.windowWidth, height: palette.windowHeight },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
};

/** So many milliseconds after the first picture, the phone has time for what nobody waits for. */
const CACHE_CHECK_DELAY = 3000;

const gate = createDepositGate();

/** The gate has let the user through: on to what he wanted. */
function triggerAction(trigger: GateTrigger): void {
  storeGateDecision({ gateActionTriggered: true });
  if (!trigger) return;
  if (trigger.type === 'deposit_bonus') {
    NavigationService.navigate('AddMoney', { deposit_amount: trigger.deposit_amount });
  } else {
    NavigationService.navigate('Leagues', { ...trigger, transition: 'bottomTransition' });
  }
}

const preloadQuietly = () => void preloadNextScreen().catch(() => {});

function AppRoot() {
  // Not when the script loads: phones start it for a message alone, and what is asked for then is old when
  // the app is opened.
  useState(preloadQuietly);
  const [showIllegalModal, setShowIllegalModal] = useState(false);
  const [isDepositOpen, setDepositOpen] = useState(false);
  const update = useScriptUpdate();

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
      // What the gate asks and says belongs to the screen behind it. Who returns there is checked anew.
      if (hasLocationGate(previous) && previous.name !== current.name) {
        gate.dropCheck();
        setShowIllegalModal(false);
      }
      setDepositOpen(current.name === 'AddMoney');
      const step = getGateStep(previous, current);
      if (step === 'showRestriction') setShowIllegalModal(true);
      // Who may not deposit wherever he is need not say where.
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
    // Phones only put the app away: whoever takes it up again must not find the deposit open.
    NavigationService.goBack();
    app.exit();
  };
  const changeState = () => {
    storeGateDecision({ restrictionModalRaised: false });
    setShowIllegalModal(false);
    setTimeout(() => NavigationService.navigate('EditProfile'), 10);
  };

  return (
    <Provider store={store}>
      <GestureRoot style={styles.full} onStartShouldSetResponderCapture={trackTaps}>
        <SafeAreaProvider initialMetrics={initialMetrics}>
          {/* What stands beside the navigator takes nothing down with it. */}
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
  /** The user is where nobody may play for money. */
  isInRestrictedState: boolean;
  isDepositOpen: boolean;
  onPress: () => void;
  onStateChange: () => void;
}

/** Who lives in a barred state could neither play with what he pays in nor take it out again. */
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

const styles = StyleSheet.create({ full: { flex: 1 } });

export default crashReporter.withTouches(updates.wrap(AppRoot));
