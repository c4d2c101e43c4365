import type { Match } from '../../../core/records/match';

/** True if the results are in review. A missing value means that they aren't. */
export const isInReview = ({ league_winning_done: done }: Match): boolean =>
  done !== undefined && done !== null && Number(done) === 0;

interface Gain {
  label: 'Won' | 'Refund';
  /** Rounded down to whole rupees. */
  amount: string;
  color: string;
}

/** Returns the user's winnings, or a refund if there are none. */
export function getGain({ won_amount: won, refund_amount: refund }: Match): Gain | undefined {
  const inRupees = (amount: number) => `₹${Math.floor(amount)}`;
  if (Number(won)) return { label: 'Won', amount: inRupees(Number(won)), color: '#FFF60F' };
  if (Number(refund))
    return { label: 'Refund', amount: inRupees(Number(refund)), color: '#F95F5F' };
  return undefined;
}
