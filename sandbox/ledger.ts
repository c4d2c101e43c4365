import type { Transaction, WalletBalance } from '../src/core/records/wallet';
import { refuse } from './http';
import type { World } from './world';

/**
 * The purses of a user. "deposited" is what the wallet calls unutilized, "winnings" is what may be
 * withdrawn, "perq" is the share-and-earn currency and no money.
 */
export type Purse = 'bonus' | 'deposited' | 'winnings' | 'perq';
export type Amounts = Partial<Record<Purse, number>>;

/** What a posting says in the history, beside its amounts. */
export interface Note {
  /** "Deposited", "Withdrawal", "Joined", "Won", "Bonus" and so on. */
  transaction_type: string;
  transaction_status?: 'success' | 'pending' | 'failed';
  details?: Partial<Transaction>;
}

export interface Posting extends Required<Note> {
  readonly id: number;
  readonly transactionId: string;
  readonly userId: number;
  /** In paise, signed. Only a settled posting moves money. */
  changes: Amounts;
  /** The user's purses after it, in paise. */
  after: Record<Purse, number>;
  readonly createdAt: number;
  updatedAt: number;
}

const purses: readonly Purse[] = ['bonus', 'deposited', 'winnings', 'perq'];
const paise = (rupees: number): number => Math.round(rupees * 100);
const rupees = (amount: number): number => amount / 100;
const negative = (amounts: Amounts): Amounts =>
  Object.fromEntries(Object.entries(amounts).map(([purse, amount]) => [purse, -amount]));

interface Account {
  balance: Record<Purse, number>;
  /** Oldest first. */
  postings: Posting[];
}

/** One ledger for everybody. Balances and histories follow from its postings; amounts are rupees. */
export class Ledger {
  private readonly accounts = new Map<number, Account>();

  constructor(private readonly world: World) {}

  private account(userId: number): Account {
    let account = this.accounts.get(userId);
    if (!account) {
      account = { balance: { bonus: 0, deposited: 0, winnings: 0, perq: 0 }, postings: [] };
      this.accounts.set(userId, account);
    }
    return account;
  }

  balance(userId: number): Record<Purse, number> {
    const { bonus, deposited, winnings, perq } = this.account(userId).balance;
    return {
      bonus: rupees(bonus),
      deposited: rupees(deposited),
      winnings: rupees(winnings),
      perq: rupees(perq),
    };
  }

  /** The four amounts as answers carry them. */
  walletBalance(
    userId: number,
  ): Required<
    Pick<
      WalletBalance,
      'total_amount' | 'bonus_amount' | 'unutilized_amount' | 'withdrawal_amount' | 'perq'
    >
  > {
    return { ...amountsOf(this.account(userId).balance), perq: this.balance(userId).perq };
  }

  /** Newest first. */
  postings(userId: number): Posting[] {
    return this.account(userId).postings.toReversed();
  }

  /**
   * Writes one posting. Amounts are signed; a purse never falls below zero. With the status
   * "pending" or "failed" it only stands in the history, until `settle`.
   */
  post(userId: number, amounts: Amounts, note: Note, at = this.world.now()): Posting {
    const status = note.transaction_status ?? 'success';
    const account = this.account(userId);
    const changes = status === 'success' ? this.checked(account, amounts) : {};
    const id = this.world.nextId();
    const posting: Posting = {
      id,
      transactionId: `ZV${String(id).padStart(10, '0')}`,
      userId,
      transaction_type: note.transaction_type,
      transaction_status: status,
      details: note.details ?? {},
      changes,
      after: move(account, changes),
      createdAt: at,
      updatedAt: at,
    };
    account.postings.push(posting);
    return posting;
  }

  /** Ends a pending posting. */
  settle(posting: Posting, status: 'success' | 'failed', amounts: Amounts = {}): void {
    const account = this.account(posting.userId);
    const changes = this.checked(account, amounts);
    posting.transaction_status = status;
    posting.changes = changes;
    posting.after = move(account, changes);
    posting.updatedAt = this.world.now();
  }

  credit(userId: number, purse: Purse, amount: number, note: Note, at?: number): Posting {
    return this.post(userId, { [purse]: amount }, note, at);
  }

  /**
   * How a fee would be taken: from the bonus up to `bonusLimit`, then from the deposits, then from
   * the winnings. `null` if the user cannot afford it.
   */
  split(userId: number, fee: number, bonusLimit = 0): Amounts | null {
    const has = this.account(userId).balance;
    const owed = paise(fee);
    const bonus = Math.min(has.bonus, paise(bonusLimit), owed);
    const deposited = Math.min(has.deposited, owed - bonus);
    const winnings = owed - bonus - deposited;
    if (winnings > has.winnings) return null;
    return { bonus: rupees(bonus), deposited: rupees(deposited), winnings: rupees(winnings) };
  }

  /** Takes a fee, or refuses it whole. */
  pay(userId: number, fee: number, bonusLimit: number, note: Note, at?: number): Posting {
    const parts = this.split(userId, fee, bonusLimit);
    if (!parts) return refuse(402, 'Not enough money', 'Add money to your wallet and try again.');
    return this.post(userId, negative(parts), note, at);
  }

  /** Gives back what a posting took. */
  refund(posting: Posting, note: Note): Posting {
    const taken = Object.entries(posting.changes).map(([purse, amount]) => [
      purse,
      -rupees(amount),
    ]);
    return this.post(posting.userId, Object.fromEntries(taken) as Amounts, note);
  }

  private checked(account: Account, amounts: Amounts): Amounts {
    const changes: Amounts = {};
    for (const purse of purses) {
      const change = paise(amounts[purse] ?? 0);
      if (change === 0) continue;
      if (account.balance[purse] + change < 0) {
        return refuse(402, 'Not enough money', 'Your balance has changed. Please try again.');
      }
      changes[purse] = change;
    }
    return changes;
  }
}

function move(account: Account, changes: Amounts): Record<Purse, number> {
  for (const purse of purses) account.balance[purse] += changes[purse] ?? 0;
  return { ...account.balance };
}

const amountsOf = ({ bonus, deposited, winnings }: Record<Purse, number>) => ({
  total_amount: rupees(bonus + deposited + winnings),
  bonus_amount: rupees(bonus),
  unutilized_amount: rupees(deposited),
  withdrawal_amount: rupees(winnings),
});

/** A posting as the wallet's history shows it. */
export function transactionOf(posting: Posting): Transaction {
  const { bonus = 0, deposited = 0, winnings = 0, perq = 0 } = posting.changes;
  const updatedAt = new Date(posting.updatedAt).toISOString();
  return {
    transaction_id: posting.transactionId,
    transaction_type: posting.transaction_type,
    transaction_status: posting.transaction_status,
    amount: rupees(Math.abs(bonus + deposited + winnings || perq)),
    createdAt: new Date(posting.createdAt).toISOString(),
    updatedAt,
    updated_at: updatedAt,
    ...amountsOf(posting.after),
    ...posting.details,
  };
}
