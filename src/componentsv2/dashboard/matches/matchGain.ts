import type { Match } from '../../../core/records/match';

/** The results are being reviewed. Until that is known, they are not. */
export const isInReview = ({ league_winning_done: done }: Match): boolean =>
  done !== undefined && done !== null && Number(done) === 0;

interface Gain {
  label: 'Won' | 'Refund';
  /** In whole rupees. */
  amount: string;
  color: string;
}

/** What a match has brought the user. A refund counts where nothing was won. */
export function getGain({ won_amount: won, refund_amount: refund }: Match): Gain | undefined {
  const inRupees = (amount: number) => `₹${Math.floor(amount)}`;
  if (Number(won)) return { label: 'Won', amount: inRupees(Number(won)), color: '#FFF60F' };
  if (Number(refund))
    return { label: 'Refund', amount: inRupees(Number(refund)), color: '#F95F5F' };
  return undefined;
}
