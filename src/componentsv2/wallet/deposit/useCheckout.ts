import { useEffect, useEffectEvent, useState } from 'react';

import { actions } from '../../../api';
import { isInCheckout, startDeposit } from '../../../api/deposits';
import { depositing } from '../../../api/payments/moneyOperations';
import { isPaid, isUndecided } from '../../../core/money/orders';
import type { LuckyCard } from '../../../core/records/wallet';
import { store } from '../../../core/store';
import { useIsFocused, type Navigation, type Routes } from '../../../shell/NavigationService';
import { useIsInProgress } from '../../../ui/hooks/useIsInProgress';

/** The wallet's tab that opens after the deposit: 0 for rewards, 1 for transactions. */
interface ReturnTarget {
  tab: 0 | 1;
  card?: LuckyCard;
}

/** Used if the match begins before the user has paid. */
const withoutPayment: ReturnTarget = { tab: 0 };

/**
 * Starts payments, and leaves the screen after a successful or pending one, or when the match
 * begins.
 */
export function useCheckout(navigation: Navigation<Routes['AddMoney']>, hasMatchBegun: boolean) {
  const [paymentSuccess, setPaymentSuccess] = useState(false);
  /** Why the last payment has failed. Opens the failure sheet, but is not shown in it. */
  const [paymentInstanceFail, setPaymentInstanceFail] = useState('');
  const [returnTarget, setReturnTarget] = useState<ReturnTarget>();
  const isFocused = useIsFocused();

  const loadingCashFree = useIsInProgress(depositing, (result) => {
    if (typeof result === 'string') setPaymentInstanceFail(result);
    else if (isPaid(result)) {
      if (result.bonus_card) setReturnTarget({ tab: 0, card: result.bonus_card });
      else setPaymentSuccess(true);
      setPaymentInstanceFail('');
    } else if (result.orderStatus === 'ACTIVE' || (result.txStatus && isUndecided(result))) {
      setReturnTarget({ tab: 1 });
    } else setPaymentInstanceFail(result.reason || result.txMsg || '');
  });

  const goBackTo = useEffectEvent(({ tab, card }: ReturnTarget) => {
    const { changeTab, luckyCardOpen } = navigation.state.params ?? {};
    navigation.goBack();
    // Another filter could hide the deposit.
    if (tab === 1) actions.setTransitionFilter('All');
    changeTab?.(tab);
    if (card) luckyCardOpen?.(card);
  });
  const isPaying = loadingCashFree || paymentSuccess || !!paymentInstanceFail;
  const target = returnTarget ?? (hasMatchBegun && !isPaying ? withoutPayment : undefined);
  useEffect(() => {
    // Under another screen, this one stays open until the user returns.
    if (target && isFocused && (target !== withoutPayment || !isInCheckout())) goBackTo(target);
  }, [target, isFocused]);

  return {
    loadingCashFree,
    paymentSuccess,
    paymentInstanceFail,
    startCheckout: (amount: number) =>
      void store.dispatch(startDeposit(Math.trunc(amount), navigation.isFocused)),
    /** Called when the success overlay ends. */
    leave: () => {
      setPaymentSuccess(false);
      setReturnTarget({ tab: 1 });
    },
    forgetFailure: () => setPaymentInstanceFail(''),
  };
}
