import type { OrderVerification } from './records/wallet';

export const isPaid = (order?: OrderVerification | null): boolean => order?.txStatus === 'SUCCESS';

/** Neither paid nor refused. */
export const isUndecided = ({ txStatus = '', orderStatus }: OrderVerification): boolean =>
  orderStatus === 'ACTIVE' && !['SUCCESS', 'FAILED'].includes(txStatus);
