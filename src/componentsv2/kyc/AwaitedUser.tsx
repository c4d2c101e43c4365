import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';

import { actions } from '../../api';
import type { RootState } from '../../core/store';
import { unknownBalance } from '../../core/store/userReducer';
import { ProcessingOverlay } from '../../ui/ProcessingOverlay';
import { useUntilThere } from '../../ui/useUntilThere';

/** Whether it is known who the user is and, where that matters, what he has. */
export const isUserKnown = ({ userReducer }: RootState, withBalance = false): boolean =>
  userReducer.userProfileLoaded && !(withBalance && userReducer.walletBalance === unknownBalance);

interface AwaitedUserProps {
  withBalance?: boolean;
  onThere: () => void;
  onBack: () => void;
}

/** Covers the app until the user is known: right after the start his profile may be on its way. */
export function AwaitedUser({ withBalance, onThere, onBack }: AwaitedUserProps) {
  const isThere = useSelector((state: RootState) => isUserKnown(state, withBalance));
  useUntilThere(isThere, () => (withBalance ? actions.getWithdrawInfo() : actions.getProfile()));
  const goOn = useEffectEvent(onThere);
  useEffect(() => {
    if (isThere) goOn();
  }, [isThere]);
  return (
    <ProcessingOverlay body="Loading your details..." laterTexts={stillLoading} onBack={onBack} />
  );
}

const stillLoading = ['Your details do not load. Trying again…'];
