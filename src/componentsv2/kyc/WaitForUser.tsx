import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';

import { actions } from '../../api';
import { hasAgeAndState } from '../../core/money/paidPlay';
import type { RootState } from '../../core/store';
import { useEnsureLoaded } from '../../ui/hooks/useEnsureLoaded';
import { useWaitWithTimeout } from '../../ui/hooks/useWaitWithTimeout';
import { ProcessingOverlay } from '../../ui/overlays/ProcessingOverlay';

interface WaitForUserProps {
  /** Reloads the profile and the wallet balance, even if they are loaded. */
  withBalance?: boolean;
  onLoaded: () => void;
  onBack: () => void;
}

/**
 * Covers the app until the profile is loaded. After a timeout, the stored profile is used if it
 * contains age and state.
 */
export function WaitForUser({ withBalance, onLoaded, onBack }: WaitForUserProps) {
  const hasProfile = useSelector((state: RootState) => state.userReducer.userProfileLoaded);
  const hasStoredAgeAndState = useSelector((state: RootState) => hasAgeAndState(state.userReducer));
  const [isReloaded, setReloaded] = useState<boolean>();
  const isUpToDate = withBalance ? isReloaded : hasProfile;
  useEnsureLoaded(!!isUpToDate, async () => {
    if (withBalance) setReloaded(await actions.getWithdrawInfo());
    else await actions.getProfile(() => setReloaded(false));
  });
  const isWaiting = useWaitWithTimeout(!isUpToDate && isReloaded === undefined);
  const isLoaded = isUpToDate || (hasStoredAgeAndState && !isWaiting);
  const notifyLoaded = useEffectEvent(onLoaded);
  useEffect(() => {
    if (isLoaded) notifyLoaded();
  }, [isLoaded]);
  return (
    <ProcessingOverlay body="Loading your details..." laterTexts={stillLoading} onBack={onBack} />
  );
}

const stillLoading = ['Your details could not be loaded. Trying again…'];
