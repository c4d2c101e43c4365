import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';

import { actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import { isPlaystoreBuild } from '../../../core/config';
import { RESTRICTED_STATE_CODES } from '../../../core/restrictedStates';
import { store } from '../../../core/store';
import { app } from '../../../platform/app';
import { location } from '../../../platform/location';
import { NavigationService } from '../../../shell/NavigationService';
import type { GateTrigger, LocationGateHandle } from '../../../shell/rootOverlays';
import { ProcessingOverlay } from '../../../ui/ProcessingOverlay';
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
  /** Codes of the states where nobody may play for money. */
  restrictedStates?: readonly string[];
  navigation: Pick<typeof NavigationService, 'navigate' | 'goBack'> &
    Partial<Pick<typeof NavigationService, 'resetToQuickCheck'>>;
  /** What is guarded. */
  triggerAction: (trigger: GateTrigger) => void;
  showRestrictionModal: () => void;
  /** Lets through whose identity has not been checked, too. */
  otherLink?: boolean;
  cachesShowRestrictionModal?: (isShown: boolean) => void;
}

/** What the user was about to do. */
interface GatedAction {
  trigger: GateTrigger;
  isDeposit: boolean;
  fromScreen: string;
}

interface CheckOptions {
  /** The user has not been asked anything yet. */
  isFirst?: boolean;
  /** He has just turned the phone's location on. */
  isTurnedOn?: boolean;
  onStatus?: (status: LocationStatus) => void;
}

/** What a check has come to, before it is judged by who the user is. */
interface UndecidedCheck {
  result: LocationCheckResult;
  isFirst: boolean;
}

/** Nobody is taken for unverified before his profile has come. */
function isUnverified(): boolean {
  const { userProfileLoaded, userData } = store.getState().userReducer;
  return userProfileLoaded && userData.aadhar_status !== 'Verified';
}

/** Looks where the phone is before money moves. Shows nothing as long as it may look. */
export function LocationGate(props: LocationGateProps) {
  const { ref, navigation, restrictedStates = RESTRICTED_STATE_CODES } = props;
  // Most users never see it, and need not wait for it at the start.
  const [isSheetOpen, setSheetOpen] = useState<boolean>();
  const [isFetching, setFetching] = useState(false);
  const [undecided, setUndecided] = useState<UndecidedCheck>();
  const [isLocationOff, setLocationOff] = useState(false);
  const gatedAction = useRef<GatedAction>({ trigger: null, isDeposit: false, fromScreen: '' });
  const latestId = useRef(0);
  const isInSettings = useRef(false);

  const showSheet = (isOpen: boolean) => {
    setSheetOpen((was) => isOpen || (was && false));
    actions.setLocationModalVisibleAction(isOpen);
  };

  const openAadhaarCheck = () => {
    navigation.goBack();
    navigation.navigate('KycAadhaar', { fromScreen: 'AddMoney' });
  };

  const decide = ({ result, isFirst }: UndecidedCheck) => {
    const { trigger, isDeposit, fromScreen } = gatedAction.current;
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
        // Who passes while nobody knows where he is has to pass the next time, too.
        if (trigger || !result.locationError) props.triggerAction(trigger);
        return;
      case 'unverified':
        props.cachesShowRestrictionModal?.(true);
        if (props.otherLink) props.triggerAction(trigger);
    }
  };

  const dropCheck = () => {
    latestId.current += 1;
    setFetching(false);
    setUndecided(undefined);
  };

  /** Only the latest check counts. */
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
        if (status === 'locationNotOn') void turnOn();
      },
    });
    if (!result || !isLatest()) return;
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
    showSheet(!isOn);
    // Some phones say yes, and still count it as off: asking them again would never end.
    if (isOn) await check({ isTurnedOn: true });
  };

  const handlePress = async () => {
    if (isLocationOff) return turnOn();
    const response = await permissionWindow();
    if (response === 'NEVER_ASK_AGAIN') isInSettings.current = true;
    if (response !== 'permissionGranted') return;
    showSheet(false);
    await check();
  };

  useImperativeHandle(ref, () => ({
    checkRestriction(trigger, isDeposit, fromScreen) {
      gatedAction.current = { trigger, isDeposit, fromScreen };
      const needsAadhaar = isPlaystoreBuild && isDeposit && isUnverified();
      let wasAadhaarOpened = false;
      const onStatus = (status: LocationStatus) => {
        if (needsAadhaar) {
          if (!wasAadhaarOpened) openAadhaarCheck();
          wasAadhaarOpened = true;
        } else if (status === 'permissionDisabled') showSheet(true);
      };
      void check({ isFirst: true, onStatus });
    },
    dropCheck() {
      dropCheck();
      isInSettings.current = false;
      showSheet(false);
    },
  }));

  const checkAfterSettings = useEffectEvent(() => {
    if (!isInSettings.current) return;
    isInSettings.current = false;
    const onStatus = (status: LocationStatus) => {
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
