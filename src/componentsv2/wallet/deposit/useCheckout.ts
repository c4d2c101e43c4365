import { useEffect, useEffectEvent, useState } from 'react';

import { actions } from '../../../api';
import { isInCheckout, startDeposit } from '../../../api/deposits';
import { depositing } from '../../../api/money';
import { isPaid } from '../../../core/orders';
import type { LuckyCard } from '../../../core/records/wallet';
import { store } from '../../../core/store';
import { useIsFocused, type Navigation, type Routes } from '../../../shell/NavigationService';
import { useIsInProgress } from '../../../ui/useIsInProgress';

const CELEBRATION = 3000;

/** The way back to who has asked for the money, by the wallet's tab that shows what came of it. */
interface Way {
  tab: 0 | 1;
  card?: LuckyCard;
}

/** Nothing was paid. */
const unpaid: Way = { tab: 0 };

/**
 * Takes the user through one payment after the other until one of them has an end, or until nobody needs the
 * money any more.
 */
export function useCheckout(navigation: Navigation<Routes['AddMoney']>, isTooLate: boolean) {
  const [paymentSuccess, setPaymentSuccess] = useState(false);
  /** Why the last payment came to nothing; never shown. */
  const [paymentInstanceFail, setPaymentInstanceFail] = useState('');
  const [wayBack, setWayBack] = useState<Way>();
  const isFocused = useIsFocused();

  const loadingCashFree = useIsInProgress(depositing, (end) => {
    if (typeof end === 'string') setPaymentInstanceFail(end);
    else if (isPaid(end)) {
      if (end.bonus_card) setWayBack({ tab: 0, card: end.bonus_card });
      else setPaymentSuccess(true);
      setPaymentInstanceFail('');
    } else if (end.orderStatus === 'ACTIVE') setWayBack({ tab: 1 });
    else setPaymentInstanceFail(end.reason || end.txMsg || '');
  });

  useEffect(() => {
    if (!paymentSuccess) return;
    const timer = setTimeout(() => {
      setPaymentSuccess(false);
      setWayBack({ tab: 1 });
    }, CELEBRATION);
    return () => clearTimeout(timer);
  }, [paymentSuccess]);

  const leave = useEffectEvent(({ tab, card }: Way) => {
    const { changeTab, luckyCardOpen } = navigation.state.params ?? {};
    navigation.goBack();
    // Whoever looks for it in the wallet finds it, whatever he has last looked for there.
    if (tab === 1) actions.setTransitionFilter('All');
    changeTab?.(tab);
    if (card) luckyCardOpen?.(card);
  });
  const isPaying = loadingCashFree || paymentSuccess || !!paymentInstanceFail;
  const way = wayBack ?? (isTooLate && !isPaying ? unpaid : undefined);
  useEffect(() => {
    // Another screen may have come over this one: it is left when the user returns.
    if (way && isFocused && (way !== unpaid || !isInCheckout())) leave(way);
  }, [way, isFocused]);

  return {
    loadingCashFree,
    paymentSuccess,
    paymentInstanceFail,
    startCheckout: (amount: number) =>
      void store.dispatch(startDeposit(Math.trunc(amount), navigation.isFocused)),
    forgetFailure: () => setPaymentInstanceFail(''),
  };
}
