import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { ServerTexts } from '../../../api/http/request';
import { TRY_AGAIN } from '../../../api/toast';
import type { LuckyCard, OrderVerification } from '../../../core/records/wallet';
import { appStorage, storeData } from '../../../core/storage';
import { triggerAppRatingPopUp } from '../../../core/triggerAppRatingPopUp';
import { payment } from '../../../platform/payment';
import type { CheckoutError } from '../../../platform/payment/types';
import { useScreenFocus, type Routes } from '../../../shell/NavigationService';
import type { AppScreenProps } from '../../../shell/wrappers';
import { useWanted } from '../../../ui/useWanted';
import { fetchCheckoutDetails, verifyCheckoutOrder } from './checkoutOrders';
import { openCheckout } from './openCheckout';

/** The server hears of a payment a little later than the phone. */
const VERIFY_PAUSE = 1000;
const CELEBRATION = 3000;

/** Where the open order is kept, since a phone may end the app while the user is in that of his bank. */
const OPEN_ORDER = 'openOrder';

/** The way back to who has asked for the money, by the wallet's tab that shows what came of it. */
interface Way {
  tab: 0 | 1;
  card?: LuckyCard;
}

const isPaid = (order?: OrderVerification): boolean => order?.txStatus === 'SUCCESS';

/** Takes the user through one payment after the other until one of them has an end. */
export function useCheckout({
  navigation,
  actions,
  userReducer,
}: Pick<AppScreenProps<Routes['AddMoney']>, 'navigation' | 'actions' | 'userReducer'>) {
  const [loadingCashFree, setLoadingCashFree] = useState(false);
  const [paymentSuccess, setPaymentSuccess] = useState(false);
  /** Why the last payment came to nothing; never shown. */
  const [paymentInstanceFail, setPaymentInstanceFail] = useState('');
  const [wayBack, setWayBack] = useState<Way>();
  const isFocused = useScreenFocus();
  const [wanted] = useWanted();
  const userId = userReducer.userData.id ?? '';
  const isStarting = useRef(false);
  /** Opened, and as far as we know neither paid nor refused. */
  const openOrder = useRef('');

  const keepOpen = (orderId: string) => {
    openOrder.current = orderId;
    void storeData(OPEN_ORDER, orderId);
  };

  const conclude = (order?: OrderVerification) => {
    setLoadingCashFree(false);
    if (!order) return;
    keepOpen('');
    if (isPaid(order)) {
      void actions.getWallet();
      triggerAppRatingPopUp();
      if (order.bonus_card) setWayBack({ tab: 0, card: order.bonus_card });
      else setPaymentSuccess(true);
      setPaymentInstanceFail('');
    } else if (order.orderStatus === 'ACTIVE') {
      setWayBack({ tab: 1 });
    } else {
      setPaymentInstanceFail(order.reason || order.txMsg || '');
    }
  };

  const verify = async (orderId: string) => {
    setLoadingCashFree(true);
    await new Promise((resolve) => setTimeout(resolve, VERIFY_PAUSE));
    await actions.verifyOrder(userId, orderId, () => {}, conclude);
  };

  const refuse = wanted((texts?: ServerTexts) => {
    const { title = 'Unable to add money', message: description = TRY_AGAIN } = texts ?? {};
    actions.showErrorMessage({ title, description });
  });

  const startCheckout = async (amount: string) => {
    if (isStarting.current) return;
    isStarting.current = true;
    setLoadingCashFree(true);
    try {
      // Who tries again may have paid the last order in the meantime.
      const last = openOrder.current;
      if (last && isPaid(await verifyCheckoutOrder(last))) return await verify(last);

      const order = await fetchCheckoutDetails(Math.trunc(Number(amount)), refuse);
      if (!order) return;
      wanted(() => {
        openCheckout(order.payment_session_id, order.order_id);
        keepOpen(order.order_id);
      })();
    } catch {
      refuse();
    } finally {
      isStarting.current = false;
      setLoadingCashFree(false);
    }
  };

  const resume = useEffectEvent(async () => {
    const last = await appStorage.get(OPEN_ORDER).catch(() => null);
    if (!last || openOrder.current) return;
    openOrder.current = last;
    if (!isPaid(await verifyCheckoutOrder(last))) return;
    keepOpen('');
    // Says that the money has come. The user may have opened this screen for more.
    await actions.verifyOrder(
      userId,
      last,
      () => {},
      () => {},
    );
  });
  useEffect(() => void resume(), []);

  const onVerify = useEffectEvent((orderId: string) => {
    if (orderId === openOrder.current) void verify(orderId);
  });
  const onError = useEffectEvent(async (error: CheckoutError, orderId: string) => {
    if (orderId !== openOrder.current) return;
    setLoadingCashFree(true);
    // The checkout can also be left after the money has gone.
    if (isPaid(await verifyCheckoutOrder(orderId))) return verify(orderId);
    setLoadingCashFree(false);
    setPaymentInstanceFail(JSON.stringify(error));
  });
  useEffect(
    () =>
      payment.subscribe({
        onVerify: (orderId) => onVerify(orderId),
        onError: (error, orderId) => void onError(error, orderId),
      }),
    [],
  );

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
    changeTab?.(tab);
    if (card) luckyCardOpen?.(card);
  });
  useEffect(() => {
    // Another screen may have come over this one: it is left when the user returns.
    if (wayBack && isFocused) leave(wayBack);
  }, [wayBack, isFocused]);

  return {
    loadingCashFree,
    paymentSuccess,
    paymentInstanceFail,
    startCheckout,
    forgetFailure: () => setPaymentInstanceFail(''),
  };
}
