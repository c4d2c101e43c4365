/*
 * Pays the rupee bonuses for signing up, inviting friends and depositing, as credits to the
 * `bonus` balance in the ledger. What is still owed is kept on the user: `signUpBonus` shrinks as
 * deposits release it, and `earnedForReferrer` grows until it reaches the cap. With the offers in
 * the table, a deposit brings either a fixed bonus or a lucky card, because `payDepositBonus` and
 * `LuckyCards.draw` read different fields of the same offer. A drawn card pays nothing until it is
 * opened.
 */
import type { DepositOffer } from '../../src/core/records/offers';
import type { LuckyCard } from '../../src/core/records/wallet';
import { refuse } from '../http';
import type { Note } from '../ledger';
import { shuffled } from '../random';
import type { User } from '../users/users';
import type { World } from '../world';

declare module '../world' {
  interface World {
    readonly luckyCards: LuckyCards;
  }
}

/** In rupees. `now` is paid at sign-up, the rest in parts of `perDeposit`. */
const signUpBonus = { now: 25, later: 75, laterForFriends: 100, perDeposit: 25 };
/**
 * In rupees, for inviting a user: `first` for the first deposit, then a `share` of each deposit, up
 * to `most` in total.
 */
export const referralBonus = { first: 25, share: 0.2, most: 100 };

/** Deposits of at least `deposit_amount` bring a fixed bonus, or a lucky card within a range. */
export const depositOffers = [
  { deposit_amount: 100, deposit_bonus: 10 },
  { deposit_amount: 200, min_bonus: 5, max_bonus: 20 },
  { deposit_amount: 500, min_bonus: 10, max_bonus: 50 },
  {
    deposit_amount: 1000,
    deposit_amount_min: 1000,
    deposit_amount_max: 5000,
    min_bonus: 50,
    max_bonus: 100,
  },
] satisfies DepositOffer[];

/**
 * Relies on `depositOffers` being sorted by ascending `deposit_amount`: a deposit of 700 reaches
 * the entries for 100, 200 and 500, and the last one wins. Below 100 there is no offer.
 */
const offerFor = (deposit: number): DepositOffer | undefined =>
  depositOffers.findLast(({ deposit_amount }) => deposit_amount <= deposit);

/** The transaction history shows the status as the name of the bonus. */
export const bonusNote = (label: string): Note => ({
  transaction_type: 'Bonus',
  details: { transaction_status: label },
});

/** Amounts are negative if the user pays. */
export function changeGlimmo(
  { ledger }: World,
  { id }: User,
  amount: number,
  reason: string | undefined,
  at?: number,
): void {
  const transaction_type = amount > 0 ? 'PERQS_ADD' : 'PERQS_REMOVE';
  const details = { additional_description: reason };
  ledger.credit(id, 'perq', amount, { transaction_type, details }, at);
}

/**
 * Only the 25 rupees credited now are returned. The other 75 are a promise on the user, which
 * `releaseSignUpBonus` pays out in three parts.
 */
export function giveSignUpBonus(world: World, user: User): number {
  user.signUpBonus += signUpBonus.later;
  world.ledger.credit(user.id, 'bonus', signUpBonus.now, bonusNote('Sign-up Bonus'));
  return signUpBonus.now;
}

/**
 * Adds to the promised bonus instead of replacing it, so an invited user with 75 outstanding then
 * has 175. A second call would add another 100.
 */
export function setReferrer(user: User, friend: User): void {
  user.referredBy = friend.id;
  user.signUpBonus += signUpBonus.laterForFriends;
}

export function payReferralBonus(world: World, user: User, deposit: number, at?: number): void {
  if (!user.referredBy) return;
  // The total is stored on the invited user, so the cap applies per friend. Deposits of 125, 125
  // and 1000 earn 25, then 25, then 50, since 200 would exceed the limit of 100.
  const earned = user.earnedForReferrer === 0 ? referralBonus.first : referralBonus.share * deposit;
  const amount = Math.min(earned, referralBonus.most - user.earnedForReferrer);
  if (amount === 0) return;
  user.earnedForReferrer += amount;
  world.ledger.credit(user.referredBy, 'bonus', amount, bonusNote('Referral Bonus'), at);
}

export function payDepositBonus(world: World, userId: number, deposit: number): void {
  // Offers from 200 upwards have no `deposit_bonus`, so nothing is credited for them here.
  const bonus = offerFor(deposit)?.deposit_bonus;
  if (bonus) world.ledger.credit(userId, 'bonus', bonus, bonusNote('Deposit Bonus'));
}

/** Returns the released amount in rupees. */
export function releaseSignUpBonus(world: World, user: User): number {
  const released = Math.min(user.signUpBonus, signUpBonus.perDeposit);
  if (released === 0) return 0;
  user.signUpBonus -= released;
  world.ledger.credit(user.id, 'bonus', released, bonusNote('Sign-up Bonus'));
  return released;
}

/** Cards with a surprise bonus, for larger deposits. */
export class LuckyCards {
  private readonly cards = new Map<number, LuckyCard[]>();
  private readonly random;

  constructor(private readonly world: World) {
    this.random = world.random('lucky cards');
  }

  /** Newest first. */
  of(userId: number): LuckyCard[] {
    return this.cards.get(userId) ?? [];
  }

  draw(userId: number, deposit: number): LuckyCard | undefined {
    const { min_bonus = 0, max_bonus } = offerFor(deposit) ?? {};
    if (!max_bonus) return undefined;
    // Possible prizes are 5 rupees apart and include both ends: a range of 5 to 20 gives the steps
    // 0, 5, 10 and 15. A range needs at least three steps to fill all three amounts of a card.
    const steps = Array.from({ length: (max_bonus - min_bonus) / 5 + 1 }, (_, index) => 5 * index);
    // Shuffling makes the three amounts differ. Only `amount` is ever paid; the other two are just
    // stored on the card.
    const [amount, amount1, amount2] = shuffled(this.random, steps).map((more) => min_bonus + more);
    const now = this.world.isoNow();
    const card: LuckyCard = {
      bonus_id: this.world.nextId(),
      amount,
      amount1,
      amount2,
      is_open: false,
      transaction_amount: deposit,
      transaction_createdAt: now,
      updatedAt: now,
    };
    this.cards.set(userId, [card, ...this.of(userId)]);
    return card;
  }

  open(userId: number, bonusId: number): LuckyCard {
    // Searches only the cards of this user, so the id of somebody else's card is answered like an
    // unknown one.
    const card = this.of(userId).find(({ bonus_id }) => bonus_id === bonusId);
    if (!card) return refuse(404, 'No such card', 'This lucky card is not yours.');
    if (card.is_open) return refuse(409, 'Already opened', 'This lucky card has been opened.');
    card.is_open = true;
    card.updatedAt = this.world.isoNow();
    if (card.amount) {
      this.world.ledger.credit(userId, 'bonus', card.amount, bonusNote('Lucky Card'));
    }
    return card;
  }
}
