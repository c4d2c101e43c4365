/*
 * Checks the phone's location before a payment or withdrawal and turns the result into one next
 * step: run the action, show the restriction, or send the user to prove more about themselves. A
 * parent starts it through the ref; `check` gets the result and `decide` acts on it once the
 * profile is loaded. Without the permission, the sheet can lead through the system prompt or the
 * settings, after which the check runs again. Refs keep the wanted action, the number of the
 * latest check and a trip to the settings across renders, so late results of dropped checks are
 * ignored.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';

import { actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import { isPlaystoreBuild } from '../../../core/config';
import { RESTRICTED_STATE_CODES } from '../../../core/money/restrictedStates';
import { store } from '../../../core/store';
import { app } from '../../../platform/app';
import { location } from '../../../platform/location';
import { NavigationService } from '../../../shell/NavigationService';
import type { GateTrigger, LocationGateHandle } from '../../../shell/rootOverlays';
import { ProcessingOverlay } from '../../../ui/overlays/ProcessingOverlay';
import { WaitForUser } from '../WaitForUser';
import {
  checkifUserfromRestrictedState,
  type LocationCheckResult,
  type LocationStatus,
  permissionWindow,
} from './checkLocation';
import { decideRestriction } from './decideRestriction';
import { LocationPermissionSheet } from './LocationPermissionSheet';

interface LocationGateProps {
  ref?: Ref<LocationGateHandle>;
  /** Codes of states where paid play is forbidden. */
  restrictedStates?: readonly string[];
  /**
   * Without `resetToQuickCheck`, the decision 'quickCheck' has no effect.
   */
  navigation: Pick<typeof NavigationService, 'navigate' | 'goBack'> &
    Partial<Pick<typeof NavigationService, 'resetToQuickCheck'>>;
  /** Called if the user passes the check. */
  triggerAction: (trigger: GateTrigger) => void;
  showRestrictionModal: () => void;
  /** Also lets users pass whose identity is not verified. */
  otherLink?: boolean;
  /**
   * Called with true when the user passes the location check but is not verified, whether or not
   * `otherLink` then lets the action run.
   */
  cachesShowRestrictionModal?: (isShown: boolean) => void;
}

/** What the user wants to do after the check. */
interface GatedAction {
  trigger: GateTrigger;
  isDeposit: boolean;
  fromScreen: string;
}

interface CheckOptions {
  /** True unless the check follows a permission prompt or a change of settings. */
  isFirst?: boolean;
  /**
   * Skips asking the phone whether location is on, see `turnOn`.
   */
  isTurnedOn?: boolean;
  onStatus?: (status: LocationStatus) => void;
}

/** The result of a check that waits for the profile. */
interface UndecidedCheck {
  result: LocationCheckResult;
  isFirst: boolean;
}

/** False until the profile is loaded. */
function isUnverified(): boolean {
  const { userProfileLoaded, userData } = store.getState().userReducer;
  return userProfileLoaded && userData.aadhar_status !== 'Verified';
}

/** Checks the phone's location before the user pays or withdraws money. */
export function LocationGate(props: LocationGateProps) {
  const { ref, navigation, restrictedStates = RESTRICTED_STATE_CODES } = props;
  // Undefined until the sheet is needed, since most users never see it.
  const [isSheetOpen, setSheetOpen] = useState<boolean>();
  const [isFetching, setFetching] = useState(false);
  const [undecided, setUndecided] = useState<UndecidedCheck>();
  const [isLocationOff, setLocationOff] = useState(false);
  // Kept in a ref because one request can take several checks: those after the prompt, the
  // settings or turning location on still need the trigger of the first.
  const gatedAction = useRef<GatedAction>({ trigger: null, isDeposit: false, fromScreen: '' });
  const latestId = useRef(0);
  const isInSettings = useRef(false);

  const showSheet = (isOpen: boolean) => {
    // Closing a sheet that was never opened keeps undefined, so it is not mounted just to be
    // hidden. Once it has been open, closing gives false and it stays mounted.
    setSheetOpen((current) => isOpen || (current && false));
    actions.setLocationModalVisibleAction(isOpen);
  };

  const openAadhaarCheck = () => {
    // Goes back before navigating. In the other order, `goBack` would leave the Aadhaar screen
    // again.
    navigation.goBack();
    navigation.navigate('KycAadhaar', { fromScreen: 'AddMoney' });
  };

  const decide = ({ result, isFirst }: UndecidedCheck) => {
    const { trigger, isDeposit, fromScreen } = gatedAction.current;
    // Read from the store now, not when the check began, because the profile may have arrived in
    // between.
    const { userData: user } = store.getState().userReducer;
    const facts = { user, restricted: restrictedStates, isDeposit, isFirst };
    switch (decideRestriction(result, { ...facts, isForPlayStore: isPlaystoreBuild })) {
      case 'quickCheck':
        return navigation.resetToQuickCheck?.(isDeposit, fromScreen);
      case 'aadhaar':
        return openAadhaarCheck();
      case 'barred':
        callAllEvents('restricted_state_modal', user.id, { state: result.state });
        return props.showRestrictionModal();
      case 'go':
        // Without a trigger, this only remembers that the user has passed. Unknown locations are
        // checked again.
        if (trigger || !result.locationError) props.triggerAction(trigger);
        return;
      case 'unverified':
        props.cachesShowRestrictionModal?.(true);
        if (props.otherLink) props.triggerAction(trigger);
    }
  };

  // Raising the number makes `isLatest` false for a check still running. That check can then no
  // longer hide the overlay itself, so it is hidden here.
  const dropCheck = () => {
    latestId.current += 1;
    setFetching(false);
    setUndecided(undefined);
  };

  /** Drops the results of earlier checks. */
  const check = async ({ isFirst = false, isTurnedOn, onStatus }: CheckOptions = {}) => {
    dropCheck();
    const id = latestId.current;
    const isLatest = () => id === latestId.current;
    const result = await checkifUserfromRestrictedState(restrictedStates, {
      isTurnedOn,
      onFetching: (isOn) => isLatest() && setFetching(isOn),
      onStatus: (status) => {
        if (!isLatest()) return;
        onStatus?.(status);
        // `CheckLocation` returns undefined after this status, so the current check ends without a
        // decision and `turnOn` starts a new one.
        if (status === 'locationNotOn') void turnOn();
      },
    });
    if (!result || !isLatest()) return;
    // Without a profile, state, birth date and verification are unknown, so the result is kept
    // until `WaitForUser` reports that the profile is loaded.
    if (store.getState().userReducer.userProfileLoaded) decide({ result, isFirst });
    else setUndecided({ result, isFirst });
  };

  const leave = () => {
    dropCheck();
    navigation.goBack();
  };

  const turnOn = async () => {
    setLocationOff(true);
    const isOn = await location.turnOn();
    // If location stays off, the sheet opens with "TURN ON LOCATION", and its button comes back
    // here through `handlePress`.
    showSheet(!isOn);
    // Some phones still report location as off. `isTurnedOn` prevents an endless loop.
    if (isOn) await check({ isTurnedOn: true });
  };

  const handlePress = async () => {
    if (isLocationOff) return turnOn();
    const response = await permissionWindow();
    // The answer can now change only outside the app, so the next return to the app triggers a
    // check.
    if (response === 'NEVER_ASK_AGAIN') isInSettings.current = true;
    if (response !== 'permissionGranted') return;
    showSheet(false);
    await check();
  };

  // Has no dependency list, so the handle is renewed on each render and its methods use the
  // current props.
  useImperativeHandle(ref, () => ({
    checkRestriction(trigger, isDeposit, fromScreen) {
      gatedAction.current = { trigger, isDeposit, fromScreen };
      const needsAadhaar = isPlaystoreBuild && isDeposit && isUnverified();
      let wasAadhaarOpened = false;
      const onStatus = (status: LocationStatus) => {
        // A check can report several statuses, such as 'pros' and then 'locationOn'. The flag lets
        // just the first of them open the Aadhaar screen.
        if (needsAadhaar) {
          if (!wasAadhaarOpened) openAadhaarCheck();
          wasAadhaarOpened = true;
        } else if (status === 'permissionDisabled') showSheet(true);
      };
      void check({ isFirst: true, onStatus });
    },
    dropCheck() {
      dropCheck();
      // Otherwise, returning from the settings later would start a check that nobody waits for.
      isInSettings.current = false;
      showSheet(false);
    },
  }));

  // An effect event sees the latest props and state, although the effect below subscribes only
  // once.
  const checkAfterSettings = useEffectEvent(() => {
    if (!isInSettings.current) return;
    // Cleared first, so that one trip to the settings leads to one check, however often the app
    // becomes active.
    isInSettings.current = false;
    const onStatus = (status: LocationStatus) => {
      // Both statuses are reported only after the permission was found, so the sheet has done its
      // job. Without the permission, it stays open.
      if (status === 'locationOn' || status === 'locationNotOn') showSheet(false);
    };
    void check({ onStatus });
  });
  useEffect(() => {
    actions.setLocationModalVisibleAction(false);
    return app.onStateChange((state) => state === 'active' && checkAfterSettings());
  }, []);

  return (
    <>
      {isFetching && <ProcessingOverlay body="Fetching your location..." onBack={leave} />}
      {undecided && (
        <WaitForUser
          onBack={leave}
          onLoaded={() => {
            setUndecided(undefined);
            // `undecided` is still the value of this render, so clearing the state first does not
            // lose it.
            decide(undecided);
          }}
        />
      )}
      {isSheetOpen !== undefined && (
        <LocationPermissionSheet
          isOpen={isSheetOpen}
          buttonText={isLocationOff ? 'TURN ON LOCATION' : 'ALLOW PERMISSION'}
          buttonPressed={() => void handlePress()}
          onClosed={() => {
            showSheet(false);
            navigation.goBack();
          }}
        />
      )}
    </>
  );
}
