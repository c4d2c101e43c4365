import type { OrderVerification } from './records/wallet';

export const isPaid = (order?: OrderVerification | null): boolean => order?.txStatus === 'SUCCESS';

/**
 * Neither booked nor refused: banks may have paid before the order is closed. An answer that does not say so
 * decides nothing.
 */
export const isUndecided = ({
  txStatus = '',
  orderStatus = 'ACTIVE',
}: OrderVerification): boolean =>
  txStatus === 'SUCCESS'
    ? orderStatus !== 'PAID'
    : txStatus !== 'FAILED' && orderStatus === 'ACTIVE';
