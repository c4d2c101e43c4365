import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { useSelector } from 'react-redux';

import { exitApp } from '../../../api/clubTalk/exitApp';
import { callAllEvents } from '../../../core/analytics';
import { isPlaystoreBuild } from '../../../core/config';
import { isFromRestrictedState } from '../../../core/money/paidPlay';
import { type RootState, store } from '../../../core/store';
import { FocusEvents, type Navigation } from '../../../shell/NavigationService';
import type { LocationGateHandle } from '../../../shell/rootOverlays';
import { RestrictedStateModal } from '../../../ui/account/RestrictedStateModal';
import { FullScreenModal } from '../../../ui/overlays/FullScreenModal';
import { LocationGate } from '../../kyc/location/LocationGate';
import { withdrawalDestination } from './withdrawalDestination';

interface WithdrawalGateProps {
  /** Calls `onPassed`, or opens the screen of the next check. */
  ref: Ref<() => void>;
  navigation: Navigation;
  onPassed: () => void;
}

/**
 * Checks the user's identity before a withdrawal. The Play Store build also checks the location.
 */
export function WithdrawalGate({ ref, navigation, onPassed }: WithdrawalGateProps) {
  const userId = useSelector((state: RootState) => state.userReducer.userData.id);
  // Until loaded, `LocationGate` uses its own list.
  const restricted = useSelector(({ userReducer }: RootState) =>
    userReducer.restrictedStatesLoaded ? userReducer.restrictedStates.restricted_states : undefined,
  );
  const isResident = useSelector(({ userReducer }: RootState) =>
    isFromRestrictedState(userReducer),
  );
  const gate = useRef<LocationGateHandle>(null);
  const [isRestricted, setRestricted] = useState(false);

  useImperativeHandle(ref, () => () => {
    const { userData, walletBalance } = store.getState().userReducer;
    const destination = withdrawalDestination(userData, walletBalance);
    if (destination === 'Withdraw') onPassed();
    else if (destination === 'location') gate.current?.checkRestriction({}, false, 'OthersScreen');
    else
      navigation.navigate(
        destination,
        destination === 'KycAadhaar' ? { fromScreen: 'Withdraw' } : {},
      );
  });

  if (!isPlaystoreBuild) return null;
  return (
    <>
      {/* Drops the result of a location check if the user has left the screen. */}
      <FocusEvents onWillBlur={() => gate.current?.dropCheck()} />
      <LocationGate
        ref={gate}
        otherLink
        navigation={navigation}
        restrictedStates={restricted}
        triggerAction={() => {
          callAllEvents('money_withdrawal', userId);
          onPassed();
        }}
        showRestrictionModal={() => setRestricted(true)}
      />
      {isRestricted && (
        <FullScreenModal transparent>
          <RestrictedStateModal
            buttonLabel="Exit Game"
            showIllegalModal
            isVisitor={!isResident}
            restrictedStates={restricted ?? []}
            onPress={() => {
              setRestricted(false);
              exitApp();
            }}
          />
        </FullScreenModal>
      )}
    </>
  );
}
