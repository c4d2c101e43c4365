import type { WinningAmountSplitup } from './records/league';

/** How many places a league pays. Some servers only send the prizes. */
export const countWinners = ({ totalWinners, breakup }: WinningAmountSplitup): number | undefined =>
  totalWinners ?? breakup?.at(-1)?.to;
