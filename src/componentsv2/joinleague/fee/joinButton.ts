import { isPlaystoreBuild } from '../../../core/config';
import { formatIndianCurrency } from '../../../core/format/currency';
import { missingAmount, type EntryFeeSplit } from '../../../core/leagues/entryFeeSplit';
import { isPaidLeague, paidPlayBlocker, type PaidPlayUser } from '../../../core/money/paidPlay';
import type { League } from '../../../core/records/league';

export function getJoinButtonText(league: League, split: EntryFeeSplit): string {
  const { entryFeeAfterDiscount: payable } = split;
  if (payable === 'FREE' || payable === 0) return 'JOIN FOR FREE';
  const missing = missingAmount(league, split);
  return missing
    ? `ADD ${formatIndianCurrency(missing, true)} TO WALLET`
    : `JOIN WITH ${formatIndianCurrency(payable, true)}`;
}

export type JoinButtonAction =
  { outcome: 'aadhaar' | 'profile' | 'join' } | { outcome: 'deposit'; amount: number };

/** Unlike league cards, requires the profile only if both age and state are missing. */
export function getJoinButtonAction(
  league: League,
  split: EntryFeeSplit,
  user: PaidPlayUser,
  isPlaystore = isPlaystoreBuild,
): JoinButtonAction {
  if (isPlaystore && paidPlayBlocker(league, user, true)) return { outcome: 'aadhaar' };
  const { dob, state } = user.userData;
  if (!isPlaystore && isPaidLeague(league) && !dob && !state) return { outcome: 'profile' };
  const missing = missingAmount(league, split);
  return missing ? { outcome: 'deposit', amount: missing } : { outcome: 'join' };
}
