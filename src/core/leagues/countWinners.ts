import type { WinningAmountSplitup } from '../records/league';

/** Some servers send only the prize table. */
export const countWinners = ({ totalWinners, breakup }: WinningAmountSplitup): number | undefined =>
  totalWinners ?? breakup?.at(-1)?.to;
