import { isPlaystoreBuild } from '../../../core/config';
import { formatIndianCurrency } from '../../../core/currency';
import { missingAmount, type EntryFeeSplit } from '../../../core/entryFeeSplit';
import { isPaidLeague, paidPlayBlocker, type PaidPlayUser } from '../../../core/paidPlay';
import type { League } from '../../../core/records/league';

/** What pressing the join button will do. */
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

/** Unlike a league's card, this screen asks for age and state only where both are missing. */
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
