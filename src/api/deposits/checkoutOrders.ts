import { ADD_WALLET_MONEY, VERIFY_ORDER } from '../../core/endpoints';
import type { OrderVerification } from '../../core/records/wallet';
import {
  appendEncoded,
  getRequired,
  post,
  requestConfigs,
  withQuery,
  type ServerTexts,
} from '../http/request';
import { isGone } from '../payments/lostResponses';

export interface PaymentOrder {
  payment_session_id: string;
  order_id: string;
}

const fromApp = { source: 'app' };

/**
 * Creates an order for an amount in whole rupees. If that fails, `onRefusal` gets the server's
 * texts.
 */
export async function fetchCheckoutDetails(
  amount: number,
  onRefusal: (texts?: ServerTexts) => void,
): Promise<PaymentOrder | undefined> {
  const response = await post<{ body?: PaymentOrder }>(
    withQuery(ADD_WALLET_MONEY, fromApp),
    { amount, ...fromApp },
    { config: requestConfigs.bare, acceptsAny2xx: true },
  );
  const order = response.ok ? response.data.body : undefined;
  if (!order) onRefusal(response.data);
  return order;
}

/** Loads the state of an order: null if there is no such order, undefined if the request failed. */
export async function verifyCheckoutOrder(
  orderId: string,
): Promise<OrderVerification | null | undefined> {
  const url = withQuery(appendEncoded(VERIFY_ORDER, orderId), fromApp);
  const response = await getRequired<OrderVerification>(url);
  if (isGone(response)) return null;
  return response.ok ? response.data : undefined;
}
