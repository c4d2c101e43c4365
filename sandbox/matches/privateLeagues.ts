/*
 * Turns a user's choices for a private league into a league record. The choices are checked first,
 * and then the prize, the size limit and the split of the winnings are derived from them. Without
 * a number of slots, a paid league is open-ended, and its size is limited by the total of the
 * fees.
 */
import { privateLeagueBreakups } from '../files/leagueBreakups';
import { refuse } from '../http';
import type { User } from '../users/users';
import type { LeaguePlan } from './leagueKinds';
import { payoutShare } from './prizes';

interface PrivateLeaguePlan {
  name: string;
  entry_fee: number;
  /** Without a fixed number of squads, the prize grows with each entry. */
  slots?: number;
  isMultiple: boolean;
  breakupId?: string;
}

/** In rupees. The maximum total of all entry fees. */
const maxCollected = 11_500;
const errorTitle = 'League Creation Failed';

function check({ name, entry_fee: fee, slots, breakupId }: PrivateLeaguePlan): void {
  if (!/^[a-z0-9 ]{1,15}$/i.test(name)) {
    refuse(400, errorTitle, 'A league name has up to 15 letters and digits.');
  }
  if (fee !== 0 && !(Number.isInteger(fee) && fee >= 5 && fee <= 5750)) {
    refuse(400, errorTitle, 'The entry fee is from ₹ 5 to ₹ 5750, or nothing.');
  }
  if (slots !== undefined && !(Number.isInteger(slots) && slots >= 2 && slots <= 100)) {
    refuse(400, errorTitle, 'No of teams should be from 2-100');
  }
  // Two squads at the highest fee of 5750 reach exactly 11500, which is still allowed.
  if (slots !== undefined && slots * fee > maxCollected) {
    refuse(400, errorTitle, 'No of teams should be lesser');
  }
  // Without a chosen split there is nothing more to check, and the record names a single winner.
  if (breakupId === undefined) return;
  const breakup = privateLeagueBreakups[breakupId];
  if (!breakup || fee === 0 || fee >= 1900) {
    return refuse(400, errorTitle, 'These winnings cannot be split that way.');
  }
  if (slots !== undefined && slots < breakup.minimum_entries) {
    refuse(400, errorTitle, 'No of teams should be greater than minimum entries');
  }
}

/** Checks the user's choices, and returns the record of the league. */
export function privateLeague(owner: User, plan: PrivateLeaguePlan): LeaguePlan['record'] {
  check(plan);
  const { name, entry_fee, slots, isMultiple, breakupId } = plan;
  // With a fee of 50 and no slots, the limit is 11500 / 50 = 230 squads. With two slots, the prize
  // is 2 * 50 * 0.85 = 85.
  const isOpenEnded = entry_fee > 0 && slots === undefined;
  const chosen = privateLeagueBreakups[breakupId ?? ''];
  return {
    name,
    league_type: 'winner_takes_all',
    owner_type: 'user_created',
    user_id: owner.id,
    profile_photo_small: owner.photo,
    userData: { team_name: owner.teamName, profile_photo_small: owner.photo, level: owner.level },
    entry_fee,
    winning_amount: isOpenEnded ? 'unlimited' : Math.floor((slots ?? 0) * entry_fee * payoutShare),
    max_limit: slots ?? (isOpenEnded ? Math.floor(maxCollected / entry_fee) : 'unlimited'),
    total_count: 0,
    winning_amount_splitup: {
      multipleEntryAllowed: isMultiple,
      totalWinners: 1,
      ...(chosen && { ...structuredClone(chosen), totalWinners: chosen.breakup.at(-1)!.to }),
    },
  };
}
