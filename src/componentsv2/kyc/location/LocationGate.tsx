import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';

import { actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import { isPlaystoreBuild } from '../../../core/config';
import type { UserData } from '../../../core/records/user';
import { getAsyncStorageItem } from '../../../core/storage';
import { store } from '../../../core/store';
import { app } from '../../../platform/app';
import { location } from '../../../platform/location';
import type { GateTrigger, LocationGateHandle } from '../../../shell/companions';
import { NavigationService } from '../../../shell/NavigationService';
import { ProcessingOverlay } from '../../../ui/ProcessingOverlay';
import {
  checkifUserfromRestrictedState,
  type LocationCheckResult,
  type LocationStatus,
  permissionWindow,
  RESTRICTED_STATE_CODES,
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

const isVerified = () => store.getState().userReducer.userData.aadhar_status === 'Verified';

/** Looks where the phone is before money moves. Shows nothing as long as it may look. */
export function LocationGate(props: LocationGateProps) {
  const { ref, navigation, restrictedStates = RESTRICTED_STATE_CODES } = props;
  // Most users never see it, and need not wait for it at the start.
  const [isSheetOpen, setSheetOpen] = useState<boolean>();
  const [isFetching, setFetching] = useState(false);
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

  const decide = (result: LocationCheckResult, isFirst: boolean) => {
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
        return props.triggerAction(trigger);
      case 'unverified':
        props.cachesShowRestrictionModal?.(true);
        if (props.otherLink) props.triggerAction(trigger);
    }
  };

  /** Only the latest check counts. */
  const check = async (isFirst: boolean, onStatus?: (status: LocationStatus) => void) => {
    const own = (checks.current += 1);
    const isLatest = () => own === checks.current;
    const result = await checkifUserfromRestrictedState(restrictedStates, {
      onFetching: (isOn) => isLatest() && setFetching(isOn),
      onStatus: (status) => {
        if (!isLatest()) return;
        onStatus?.(status);
        if (status === 'locationNotOn') void turnOn();
      },
    });
    if (!result) return;
    // Right after the start the profile may still be on its way.
    const { state, dob } = store.getState().userReducer.userData;
    if (!state || !dob) await actions.getProfile();
    if (isLatest()) decide(result, isFirst);
  };

  const turnOn = async () => {
    setOff(true);
    const isOn = await location.turnOn();
    showSheet(!isOn);
    if (isOn) await check(false);
  };

  const press = async () => {
    if (isOff) return turnOn();
    const answer = await permissionWindow();
    if (answer === 'NEVER_ASK_AGAIN') isInSettings.current = true;
    if (answer !== 'permissionGranted') return;
    showSheet(false);
    await check(false);
  };

  useImperativeHandle(ref, () => ({
    checkRestriction(trigger, isDeposit, fromScreen) {
      asked.current = { trigger, isDeposit, fromScreen };
      const needsAadhaar = isPlaystoreBuild && isDeposit && !isVerified();
      let isSent = false;
      void check(true, (status) => {
        if (needsAadhaar) {
          if (!isSent) askForAadhaar();
          isSent = true;
        } else if (status === 'permissionDisabled') showSheet(true);
      });
    },
    dropCheck() {
      checks.current += 1;
      setFetching(false);
    },
  }));

  const comeBack = useEffectEvent(() => {
    if (!isInSettings.current) return;
    isInSettings.current = false;
    void check(false, (status) => {
      if (status === 'locationOn' || status === 'locationNotOn') showSheet(false);
    });
  });
  const loadStats = useEffectEvent(async () => {
    actions.setLocationModalVisibleAction(false);
    const user = await getAsyncStorageItem<UserData>('userData');
    if (user?.id) await actions.getProfileStats(user.id);
  });
  useEffect(() => {
    void loadStats();
    return app.onStateChange((state) => state === 'active' && comeBack());
  }, []);

  return (
    <>
      {isFetching && <ProcessingOverlay body="Fetching your location..." />}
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
