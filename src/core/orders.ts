import type { OrderVerification } from './records/wallet';

export const isPaid = (order?: OrderVerification | null): boolean => order?.txStatus === 'SUCCESS';

/** Neither paid nor refused. An answer that does not say so decides nothing. */
export const isUndecided = ({
  txStatus = '',
  orderStatus = 'ACTIVE',
}: OrderVerification): boolean =>
  orderStatus === 'ACTIVE' && !['SUCCESS', 'FAILED'].includes(txStatus);
