/*
 * Keeps each user's balances together with the postings that explain them. Callers pass rupees;
 * `changeBalances` turns them into whole paise, checks them and applies them, and results are
 * turned back into rupees. `post` and `settle` are the two ways to move money, and both record in
 * a posting what they moved. The history depends on this: `transactions` stores no past balances
 * but works them out backwards from the current one.
 */
import type { Transaction, WalletBalance } from '../src/core/records/wallet';
import { refuse } from './http';
import type { World } from './world';

declare module './world' {
  interface World {
    readonly ledger: Ledger;
  }
}

/**
 * The balances of a user. "deposited" is `unutilized_amount` in responses, "winnings" can be
 * withdrawn, and "perq" is Glimmo, which is not money.
 */
export type Purse = 'bonus' | 'deposited' | 'winnings' | 'perq';
type Amounts = Partial<Record<Purse, number>>;

export type PostingType =
  | 'Deposited'
  | 'Withdrawal'
  | 'JoinedContest'
  | 'Won'
  | 'Refunded'
  | 'Bonus'
  | 'Expired'
  | 'Aadhaar Verified'
  | 'TDS_deduction'
  | 'PERQS_ADD'
  | 'PERQS_REMOVE'
  | 'Adjusted';

/** How the transaction history shows a posting. */
export interface Note {
  transaction_type: PostingType;
  transaction_status?: 'success' | 'pending' | 'failed';
  details?: Partial<Transaction>;
}

/**
 * `post` fills in the optional parts of the note, so readers need no defaults.
 */
export interface Posting extends Required<Note> {
  readonly transactionId: string;
  readonly userId: number;
  /** In paise. Negative if the user has paid. */
  changes: Amounts;
  /**
   * In ms, as a number, since `insertByTime` compares it.
   */
  readonly createdAt: number;
  /** As ISO strings. Formatting them for each request would slow down long histories. */
  dates: { createdAt: string; updatedAt: string };
}

const purses: readonly Purse[] = ['bonus', 'deposited', 'winnings', 'perq'];
/**
 * Rounding keeps balances whole, so that sums stay exact: 19.99 * 100 is slightly below 1999 in
 * floating point, and becomes 1999.
 */
const paise = (rupees: number): number => Math.round(rupees * 100);
const rupees = (amount: number): number => amount / 100;

/** In paise in an `Account`, and in rupees in results of `Ledger`. */
type Balance = Record<Purse, number>;

/**
 * Works in either unit and leaves out purses that are missing or zero.
 */
function mapAmounts(amounts: Amounts, change: (amount: number) => number): Amounts {
  const changed: Amounts = {};
  for (const purse of purses) {
    const amount = amounts[purse];
    if (amount) changed[purse] = change(amount);
  }
  return changed;
}

/**
 * The changes of all postings add up to the balance, as accounts start at zero. Code that alters
 * one without the other would falsify the balances in the history.
 */
interface Account {
  balance: Balance;
  /** Oldest first. */
  postings: Posting[];
}

/** All balances and their history. Amounts are in rupees, unless a comment says paise. */
export class Ledger {
  private readonly accounts = new Map<number, Account>();

  constructor(private readonly world: World) {}

  /**
   * Creates the account on first use, so even reading the balance of an unknown user works, and
   * gives zeros.
   */
  private account(userId: number): Account {
    let account = this.accounts.get(userId);
    if (!account) {
      account = { balance: { bonus: 0, deposited: 0, winnings: 0, perq: 0 }, postings: [] };
      this.accounts.set(userId, account);
    }
    return account;
  }

  balance(userId: number): Balance {
    const { bonus, deposited, winnings, perq } = this.account(userId).balance;
    return {
      bonus: rupees(bonus),
      deposited: rupees(deposited),
      winnings: rupees(winnings),
      perq: rupees(perq),
    };
  }

  /**
   * The total leaves out `perq`, which is not money. The sum is made in paise and divided once.
   */
  walletBalance(userId: number) {
    const { bonus, deposited, winnings, perq } = this.account(userId).balance;
    return {
      total_amount: rupees(bonus + deposited + winnings),
      bonus_amount: rupees(bonus),
      unutilized_amount: rupees(deposited),
      withdrawal_amount: rupees(winnings),
      perq: rupees(perq),
    } satisfies WalletBalance;
  }

  /**
   * The live array, not a copy: later postings and settlements show up in it.
   */
  postings(userId: number): readonly Posting[] {
    return this.account(userId).postings;
  }

  /**
   * Searches account by account, since postings have no index by id.
   */
  find(transactionId: string): Posting | undefined {
    for (const { postings } of this.accounts.values()) {
      const found = postings.find((posting) => posting.transactionId === transactionId);
      if (found) return found;
    }
    return undefined;
  }

  /** Newest first. */
  transactions(
    userId: number,
    { offset, limit }: { offset: number; limit: number },
    isIncluded: (posting: Posting) => boolean = () => true,
  ): Transaction[] {
    const { balance, postings } = this.account(userId);
    // A copy, as the loop winds it back. With 300 rupees now and a newest posting of +100, the
    // first row shows 300 and the next one 200.
    const balanceAfter = { ...balance };
    const page: Transaction[] = [];
    let skipped = 0;
    for (let index = postings.length - 1; index >= 0 && page.length < limit; index--) {
      const posting = postings[index]!;
      // `skipped` counts only included postings, so the offset refers to the filtered list. With
      // offset 2, the first two matches are passed over and the third is added.
      if (isIncluded(posting) && skipped++ >= offset)
        page.push(transactionOf(posting, balanceAfter));
      // Has to follow the push, because a row shows the balance after its posting. Skipped and
      // filtered postings are subtracted too, or older rows would be wrong.
      for (const purse of purses) balanceAfter[purse] -= posting.changes[purse] ?? 0;
    }
    return page;
  }

  /**
   * Changes the balances immediately, even if the posting is pending. Amounts are negative if the
   * user pays. Refuses to make a balance negative.
   */
  post(userId: number, amounts: Amounts, note: Note, at = this.world.now()): Posting {
    const account = this.account(userId);
    const date = new Date(at).toISOString();
    // `changeBalances` may throw while this object is built. As that happens before the insertion,
    // a refused posting leaves no trace in the history.
    const posting: Posting = {
      transactionId: `ZV${String(this.world.nextId()).padStart(10, '0')}`,
      userId,
      transaction_type: note.transaction_type,
      transaction_status: note.transaction_status ?? 'success',
      details: note.details ?? {},
      changes: changeBalances(account, amounts),
      createdAt: at,
      dates: { createdAt: date, updatedAt: date },
    };
    insertByTime(account.postings, posting);
    return posting;
  }

  /** Ends a pending posting. `amounts` are added to those that it has moved already. */
  settle(posting: Posting, status: 'success' | 'failed', amounts: Amounts = {}): void {
    // Comes first, so that a refusal leaves the posting pending and unchanged. The status alone
    // moves no money: to give back a failed withdrawal, the caller has to pass the amounts.
    const more = changeBalances(this.account(posting.userId), amounts);
    for (const purse of purses) {
      // Both sides are in paise. A change of -5000 and a return of 50 rupees add up to 0, and the
      // purse is removed from the posting.
      const change = (posting.changes[purse] ?? 0) + (more[purse] ?? 0);
      if (change !== 0) posting.changes[purse] = change;
      else delete posting.changes[purse];
    }
    posting.transaction_status = status;
    posting.dates.updatedAt = this.world.isoNow();
  }

  credit(userId: number, purse: Purse, amount: number, note: Note, at?: number): Posting {
    return this.post(userId, { [purse]: amount }, note, at);
  }

  /**
   * Splits a fee: bonus up to `bonusLimit`, then deposits, then winnings. Null if the user has too
   * little money.
   */
  splitFee(userId: number, fee: number, bonusLimit = 0): Amounts | null {
    // Only calculates. With 20 bonus, 50 deposited and 100 winnings, a fee of 100 with a bonus
    // limit of 10 splits into 10, 50 and 40.
    const balance = this.account(userId).balance;
    const owed = paise(fee);
    // The fee is a limit too, so that a large bonus can't make the remainder negative.
    const bonus = Math.min(balance.bonus, paise(bonusLimit), owed);
    const deposited = Math.min(balance.deposited, owed - bonus);
    const winnings = owed - bonus - deposited;
    if (winnings > balance.winnings) return null;
    return mapAmounts({ bonus, deposited, winnings }, rupees);
  }

  /**
   * Runs without a pause between splitting and posting, so the balances can't change in between.
   */
  pay(userId: number, fee: number, bonusLimit: number, note: Note, at?: number): Posting {
    const parts = this.splitFee(userId, fee, bonusLimit);
    if (!parts) return refuse(402, 'Not enough money', 'Add money to your wallet and try again.');
    return this.post(
      userId,
      mapAmounts(parts, (amount) => -amount),
      note,
      at,
    );
  }

  /**
   * Adds a posting of its own and leaves the original as it is. Each purse gets back what it paid,
   * so bonus does not turn into winnings.
   */
  refund(posting: Posting, note: Note, at?: number): Posting {
    return this.post(posting.userId, reversalOf(posting), note, at);
  }
}

function insertByTime(postings: Posting[], posting: Posting): void {
  let place = postings.length;
  // Searches from the end, where postings made now belong. An equal time stops the search, so
  // postings of the same moment keep the order in which they were made.
  while (place > 0 && postings[place - 1]!.createdAt > posting.createdAt) place--;
  if (place === postings.length) postings.push(posting);
  else postings.splice(place, 0, posting);
}

/** The amounts that undo a posting. */
export const reversalOf = ({ changes }: Posting): Amounts =>
  mapAmounts(changes, (amount) => -rupees(amount));

/** Changes no balance if one of them would become negative. */
function changeBalances({ balance }: Account, amounts: Amounts): Amounts {
  const changes: Amounts = {};
  // Checks all purses before the second loop changes any. With a single loop, a refusal at
  // winnings could come after bonus had already been taken.
  for (const purse of purses) {
    const change = paise(amounts[purse] ?? 0);
    // Amounts that round to less than one paisa count as nothing, so recorded changes are never
    // zero.
    if (change === 0) continue;
    if (balance[purse] + change < 0) {
      return refuse(402, 'Not enough money', 'Your balance has changed. Please try again.');
    }
    changes[purse] = change;
  }
  for (const purse of purses) balance[purse] += changes[purse] ?? 0;
  return changes;
}

function transactionOf(posting: Posting, balanceAfter: Balance): Transaction {
  // Purses without a change are absent from the posting and count as zero here.
  const { bonus = 0, deposited = 0, winnings = 0, perq = 0 } = posting.changes;
  // The amount has no sign, so payments and credits look alike in it. `+` binds tighter than `||`:
  // changes of -1000 and -5000 paise give 60, and `perq` counts only if the money adds up to zero.
  const transaction: Transaction = {
    transaction_id: posting.transactionId,
    transaction_type: posting.transaction_type,
    transaction_status: posting.transaction_status,
    amount: rupees(Math.abs(bonus + deposited + winnings || perq)),
    createdAt: posting.dates.createdAt,
    updatedAt: posting.dates.updatedAt,
    total_amount: rupees(balanceAfter.bonus + balanceAfter.deposited + balanceAfter.winnings),
    bonus_amount: rupees(balanceAfter.bonus),
    unutilized_amount: rupees(balanceAfter.deposited),
    withdrawal_amount: rupees(balanceAfter.winnings),
  };
  // Details are assigned last and so can replace any field above.
  return Object.assign(transaction, posting.details);
}

/**
 * Compares by identity, so it needs the posting object from the ledger and not a copy. Going
 * through the history gives the balances as they were after this posting. An unknown posting gives
 * an empty object.
 */
export const currentTransactionOf = (ledger: Ledger, posting: Posting): Transaction =>
  ledger.transactions(posting.userId, { offset: 0, limit: 1 }, (other) => other === posting)[0] ??
  {};
