import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';

import { actions } from '../../api';
import { hasAgeAndState } from '../../core/paidPlay';
import type { RootState } from '../../core/store';
import { ProcessingOverlay } from '../../ui/ProcessingOverlay';
import { useEnsureLoaded } from '../../ui/useEnsureLoaded';
import { useWaitWithTimeout } from '../../ui/useWaitWithTimeout';

interface AwaitedUserProps {
  /** What he has matters, too: both are looked up anew. */
  withBalance?: boolean;
  onThere: () => void;
  onBack: () => void;
}

/**
 * Covers the app until it is known who the user is: right after the start his profile may be on its way. Where
 * it does not come, he is who he was before the start.
 */
export function WaitForUser({ withBalance, onThere, onBack }: AwaitedUserProps) {
  const hasProfile = useSelector((state: RootState) => state.userReducer.userProfileLoaded);
  const isKept = useSelector((state: RootState) => hasAgeAndState(state.userReducer));
  const [isRenewed, setRenewed] = useState<boolean>();
  const isNew = withBalance ? isRenewed : hasProfile;
  useEnsureLoaded(!!isNew, async () => {
    if (withBalance) setRenewed(await actions.getWithdrawInfo());
    else await actions.getProfile(() => setRenewed(false));
  });
  const isAwaited = useWaitWithTimeout(!isNew && isRenewed === undefined);
  const isThere = isNew || (isKept && !isAwaited);
  const goOn = useEffectEvent(onThere);
  useEffect(() => {
    if (isThere) goOn();
  }, [isThere]);
  return (
    <ProcessingOverlay body="Loading your details..." laterTexts={stillLoading} onBack={onBack} />
  );
}

const stillLoading = ['Your details could not be loaded. Trying again…'];
