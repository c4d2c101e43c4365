import {
  complete,
  get,
  post,
  shapes,
  withQuery,
  type ServerTexts,
} from '../../../api/http/request';
import { looking, paying } from '../../../api/money';
import { ADD_WALLET_MONEY, VERIFY_ORDER } from '../../../core/endpoints';
import type { OrderVerification } from '../../../core/records/wallet';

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
    { ...paying, shape: shapes.bare },
  ).catch(() => undefined);
  const order = answer?.ok ? answer.data.body : undefined;
  if (!order) onRefusal(answer?.data);
  return order;
}

/** How an order stands, if that can be told. */
export async function verifyCheckoutOrder(orderId: string): Promise<OrderVerification | undefined> {
  const address = withQuery(complete(VERIFY_ORDER, orderId), fromApp);
  const answer = await get<OrderVerification>(address, looking).catch(() => undefined);
  return answer?.ok ? answer.data : undefined;
}
