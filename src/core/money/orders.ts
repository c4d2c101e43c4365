import type { OrderVerification } from '../records/wallet';

export const isPaid = (order?: OrderVerification | null): boolean => order?.txStatus === 'SUCCESS';

/**
 * True while the state of the order can still change. It stays "ACTIVE" after the payment until the
 * server has booked the money. A response without a state counts as "ACTIVE". A payment can also be
 * pending in a state that this version does not know, but not after the order has expired.
 */
export const isUndecided = ({ txStatus, orderStatus = 'ACTIVE' }: OrderVerification): boolean =>
  txStatus === 'PENDING'
    ? orderStatus !== 'EXPIRED'
    : txStatus !== 'FAILED' && orderStatus === 'ACTIVE';
