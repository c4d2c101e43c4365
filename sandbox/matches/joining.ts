/*
 * Decides whether a user may enter squads in a league, and carries out the entry. `join` runs its
 * checks first, then works out the fees and takes the payment, and only then creates the entries.
 * They are stored twice, in the league and in the match's map by user and league. `leagueFor`
 * reads that map, so it must be called after `join` to show the new squads. Keep anything that can
 * refuse ahead of the first change.
 */
import type { JoinedLeague } from '../../src/core/records/league';
import { refuse } from '../http';
import { restrictedStates } from '../users/identity';
import type { User } from '../users/users';
import type { World } from '../world';
import { feesOf } from './fees';
import { requireUpcoming } from './find';
import type { Entry, League } from './league';
import { maxSquads, type SavedSquad } from './squads';

const errorTitle = 'Join League Failed';

/** The maximum number of squads per user. */
export const squadLimitOf = ({ record: { winning_amount_splitup: rules } }: League): number =>
  rules.multipleEntries || (rules.multipleEntryAllowed ? maxSquads : 1);

/**
 * The highest level that counts as new: level 3 may still join, level 4 may not.
 */
const maxNewUserLevel = 3;

/** False if the league is only for new users, and the user is not new any more. */
export const isEligible = ({ record }: League, { level }: User): boolean =>
  !record.winning_amount_splitup.new_user_league || level <= maxNewUserLevel;

/** The league and the user's wallet, as the join screen needs them. */
export function leagueFor(world: World, user: User, league: League): JoinedLeague {
  const { match, record } = league;
  const wallet = world.ledger.walletBalance(user.id);
  return {
    ...record,
    ...league.entrySummary(match.joined.get(user)?.get(league) ?? []),
    total_squads: match.squads.of(user).length,
    wallet_total_amount: wallet.total_amount,
    wallet_bonus_amount: wallet.bonus_amount,
    wallet_unutilized_amount: wallet.unutilized_amount,
    wallet_withdrawal_amount: wallet.withdrawal_amount,
  };
}

/** Enters the squads and takes the fee, or refuses and changes nothing. */
export function join(
  world: World,
  user: User,
  league: League,
  squads: readonly SavedSquad[],
  promoCodeId?: number,
): void {
  const { match, record } = league;
  // Missing until the user's first entry in this league. The list is never changed in place: a
  // longer copy replaces it at the end.
  const joined = match.joined.get(user)?.get(league) ?? [];
  requireUpcoming(match);
  // Free leagues are open in every state. The user's state is put in upper case, so
  // `restrictedStates` must hold upper-case names.
  if (record.entry_fee > 0 && restrictedStates.includes(user.details.state?.toUpperCase() ?? '')) {
    refuse(403, errorTitle, 'In your state nobody may play for money.');
  }
  if (!isEligible(league, user)) refuse(403, errorTitle, 'This league is for new players only.');
  if (squads.length === 0) refuse(400, errorTitle, 'Choose a squad to join with.');
  // `indexOf` finds the first position, so a squad named twice in one request is caught at its
  // second place. Squads are compared by identity, so callers must pass the stored objects and not
  // copies.
  if (
    squads.some(
      (squad, index) =>
        squads.indexOf(squad) !== index || joined.some((entry) => entry.squad === squad),
    )
  ) {
    refuse(409, errorTitle, 'This squad is already in the league.');
  }
  // Earlier entries count too: with a limit of 6, 4 joined squads and 3 new ones make 7 and are
  // refused.
  if (joined.length + squads.length > squadLimitOf(league)) {
    refuse(
      409,
      'Maximum Squad Limit Reached',
      'You have already joined with maximum allowed squad.',
    );
  }
  if (league.freeSlots < squads.length) {
    if (record.league_type === 'head_to_head') {
      refuse(409, errorTitle, 'This league got filled.', { is_rejoin: true });
    }
    refuse(
      409,
      'League is full',
      league.freeSlots === 0 ? 'Try another league.' : `Only ${league.freeSlots} slots are left.`,
    );
  }

  // Squads that used bonus cash before reduce the bonus allowance that `feesOf` has left for the
  // new ones.
  const withBonus = joined.filter((entry) => entry.withBonus).length;
  // The code is checked for the number of the first new squad: with two squads already joined,
  // that is 3.
  const discount =
    promoCodeId === undefined
      ? undefined
      : (world.promoCodes.discount(user.id, promoCodeId, record, joined.length + 1) ??
        // Otherwise, the user would pay more than the app has shown.
        refuse(409, errorTitle, 'This promo code cannot be used any more.'));
  const fees = feesOf(record, squads.length, { squads: joined.length, withBonus }, discount);
  const note = league.note('JoinedContest', `${squads.length} x ₹${record.entry_fee}`);
  // Simulated users have joined matches that started before the world did.
  const at = Math.min(world.now(), match.startsAt);
  // If the total is 0 there is no payment, so none of the entries counts as paid with bonus cash.
  const payment =
    fees.total > 0 ? world.ledger.pay(user.id, fees.total, fees.bonusLimit, note, at) : undefined;
  // A negative change means that the payment has taken something from the bonus balance.
  const usedBonus = (payment?.changes.bonus ?? 0) < 0;

  // All entries share one payment but keep their own fee. The first `bonusSquads` are marked: with
  // 2 of 3, those at index 0 and 1.
  const entries = squads.map((squad, index): Entry => ({
    id: world.nextId(),
    user,
    squad,
    fee: fees.each[index]!,
    payment,
    withBonus: usedBonus && index < fees.bonusSquads,
    rank: 0,
    won: 0,
    refunded: 0,
    xp: 0,
  }));
  // Comes after the payment, so a payment that throws doesn't use up the code. A code that has
  // taken nothing off isn't used up either.
  if (fees.discounted) world.promoCodes.redeem(user.id, promoCodeId!);
  league.enter(entries);
  const own = match.joined.get(user) ?? new Map<League, Entry[]>();
  match.joined.set(user, own.set(league, [...joined, ...entries]));
}
