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
interface Asked {
  trigger: GateTrigger;
  isDeposit: boolean;
  fromScreen: string;
}

interface Check {
  /** The user has not been asked anything yet. */
  isFirst?: boolean;
  /** He has just turned the phone's location on. */
  isTurnedOn?: boolean;
  onStatus?: (status: LocationStatus) => void;
}

/** What a check has come to, before it is judged by who the user is. */
interface Found {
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
  const [found, setFound] = useState<Found>();
  const [isOff, setOff] = useState(false);
  const asked = useRef<Asked>({ trigger: null, isDeposit: false, fromScreen: '' });
  const checks = useRef(0);
  const isInSettings = useRef(false);

  const showSheet = (isOpen: boolean) => {
    setSheetOpen((was) => isOpen || (was && false));
    actions.setLocationModalVisibleAction(isOpen);
  };

  const askForAadhaar = () => {
    navigation.goBack();
    navigation.navigate('KycAadhaar', { fromScreen: 'AddMoney' });
  };

  const decide = ({ result, isFirst }: Found) => {
    const { trigger, isDeposit, fromScreen } = asked.current;
    const { userData: user } = store.getState().userReducer;
    const facts = { user, restricted: restrictedStates, isDeposit, isFirst };
    switch (decideRestriction(result, { ...facts, fromStore: isPlaystoreBuild })) {
      case 'quickCheck':
        return navigation.resetToQuickCheck?.(isDeposit, fromScreen);
      case 'aadhaar':
        return askForAadhaar();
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
    checks.current += 1;
    setFetching(false);
    setFound(undefined);
  };

  /** Only the latest check counts. */
  const check = async ({ isFirst = false, isTurnedOn, onStatus }: Check = {}) => {
    dropCheck();
    const own = checks.current;
    const isLatest = () => own === checks.current;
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
    else setFound({ result, isFirst });
  };

  const leave = () => {
    dropCheck();
    navigation.goBack();
  };

  const turnOn = async () => {
    setOff(true);
    const isOn = await location.turnOn();
    showSheet(!isOn);
    // Some phones say yes, and still count it as off: asking them again would never end.
    if (isOn) await check({ isTurnedOn: true });
  };

  const press = async () => {
    if (isOff) return turnOn();
    const response = await permissionWindow();
    if (response === 'NEVER_ASK_AGAIN') isInSettings.current = true;
    if (response !== 'permissionGranted') return;
    showSheet(false);
    await check();
  };

  useImperativeHandle(ref, () => ({
    checkRestriction(trigger, isDeposit, fromScreen) {
      asked.current = { trigger, isDeposit, fromScreen };
      const needsAadhaar = isPlaystoreBuild && isDeposit && isUnverified();
      let isSent = false;
      const onStatus = (status: LocationStatus) => {
        if (needsAadhaar) {
          if (!isSent) askForAadhaar();
          isSent = true;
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

  const comeBack = useEffectEvent(() => {
    if (!isInSettings.current) return;
    isInSettings.current = false;
    const onStatus = (status: LocationStatus) => {
      if (status === 'locationOn' || status === 'locationNotOn') showSheet(false);
    };
    void check({ onStatus });
  });
  useEffect(() => {
    actions.setLocationModalVisibleAction(false);
    return app.onStateChange((state) => state === 'active' && comeBack());
  }, []);

  return (
    <>
      {isFetching && <ProcessingOverlay body="Fetching your location..." onBack={leave} />}
      {found && (
        <WaitForUser
          onBack={leave}
          onThere={() => {
            setFound(undefined);
            decide(found);
          }}
        />
      )}
      {isSheetOpen !== undefined && (
        <LocationPermissionSheet
          isOpen={isSheetOpen}
          buttonText={isOff ? 'TURN ON LOCATION' : 'ALLOW PERMISSION'}
          buttonPressed={() => void press()}
          onClosed={() => {
            showSheet(false);
            navigation.goBack();
          }}
        />
      )}
    </>
  );
}
