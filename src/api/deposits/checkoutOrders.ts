import { ADD_WALLET_MONEY, VERIFY_ORDER } from '../../core/endpoints';
import type { OrderVerification } from '../../core/records/wallet';
import { complete, getRecord, post, shapes, withQuery, type ServerTexts } from '../http/request';
import { isGone } from '../lostResponses';

/** What the servers make for one checkout. */
export interface PaymentOrder {
  payment_session_id: string;
  order_id: string;
}

const fromApp = { source: 'app' };

/** Makes an order over whole rupees. Where none comes of it, `onRefusal` gets what the server says. */
export async function fetchCheckoutDetails(
  amount: number,
  onRefusal: (texts?: ServerTexts) => void,
): Promise<PaymentOrder | undefined> {
  const answer = await post<{ body?: PaymentOrder }>(
    withQuery(ADD_WALLET_MONEY, fromApp),
    { amount, ...fromApp },
    { shape: shapes.bare, acceptsAny2xx: true },
  );
  const order = answer.ok ? answer.data.body : undefined;
  if (!order) onRefusal(answer.data);
  return order;
}

/** How an order stands: null when there is none, undefined when nobody can tell. */
export async function verifyCheckoutOrder(
  orderId: string,
): Promise<OrderVerification | null | undefined> {
  const address = withQuery(complete(VERIFY_ORDER, orderId), fromApp);
  const answer = await getRecord<OrderVerification>(address);
  if (isGone(answer)) return null;
  return answer.ok ? answer.data : undefined;
}
