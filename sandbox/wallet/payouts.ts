/*
 * Keeps the accounts that users link, and moves withdrawals through the ledger. A UPI account is
 * usable at once, whereas a bank account has to pass `check` before `withdraw` accepts it.
 * `withdraw` takes the money with a pending posting, and `conclude` later confirms it or reverses
 * it. Delayed steps run from the agenda of the world, and look at the current state again before
 * they change anything.
 */
import type { Id } from '../../src/core/records/id';
import type { WithdrawalAccount } from '../../src/core/records/wallet';
import { refuse } from '../http';
import { type Posting, reversalOf } from '../ledger';
import { day, minute } from '../time';
import { minWithdraw } from '../users/profile';
import type { User } from '../users/users';
import type { World } from '../world';
import { branchOf } from './banks';
import { deductionOf, taxNote, taxOf } from './tax';

declare module '../world' {
  interface World {
    readonly payouts: Payouts;
  }
}

const maxWithdrawal = 9999;
const unlinkDelay = 14 * day;
/** In ms. */
const bankDelays = { check: 5_000, transfer: 2 * minute };

type Kind = 'bank' | 'upi';
type Account = Required<WithdrawalAccount>;

const isPendingPayout = ({ transaction_type, transaction_status }: Posting) =>
  transaction_type === 'Withdrawal' && transaction_status === 'pending';

/** Withdrawals, and the accounts that receive them. */
export class Payouts {
  private readonly accounts = new Map<number, Partial<Record<Kind, Account>>>();

  constructor(private readonly world: World) {}

  /**
   * The empty object for an unknown user is not stored, so changes must go through `accounts.set`.
   */
  private of(user: User): Partial<Record<Kind, Account>> {
    return this.accounts.get(user.id) ?? {};
  }

  listed(user: User): Record<Kind, Account[]> {
    const { bank, upi } = this.of(user);
    return { bank: bank ? [bank] : [], upi: upi ? [upi] : [] };
  }

  pending(user: User): Posting[] {
    return this.world.ledger.postings(user.id).filter(isPendingPayout);
  }

  /**
   * Users have one account of each kind, and cannot share it with others. An unverified account is
   * replaced.
   */
  link(user: User, kind: Kind, accountNumber: string, ifsc = '', at = this.world.now()): void {
    // Only an active account blocks a new one. For a bank account, this means that a user can
    // correct the details until they are verified.
    if (this.of(user)[kind]?.is_active) {
      return refuse(400, 'Already linked', 'Unlink the account that you have first.');
    }
    const others = [...this.accounts].filter(([id]) => id !== user.id);
    // Unverified accounts of other users count too, so a number is reserved as soon as it is
    // linked.
    if (others.some(([, accounts]) => accounts[kind]?.account_number === accountNumber)) {
      return refuse(400, 'Account in use', 'This account belongs to another user of Zorvani.');
    }
    const account: Account = {
      beneId: `bene_${this.world.nextId()}`,
      account_number: accountNumber,
      bank_name: branchOf(ifsc)?.bank ?? '',
      ifsc,
      is_active: kind === 'upi',
      created_at: new Date(at).toISOString(),
    };
    // Linking a bank account does not start its verification; the caller has to call `check`
    // afterwards.
    this.accounts.set(user.id, { ...this.of(user), [kind]: account });
  }

  /** Verifies the linked bank account after a delay. The profile contains the result. */
  check(user: User, at = this.world.now()): void {
    const { bank } = this.of(user);
    this.world.agenda.add(at + bankDelays.check, () => {
      // The account may have been unlinked or replaced during the delay. Comparing the objects
      // stops an old check from deciding about a new account, even one with the same number.
      if (!bank || this.of(user).bank !== bank) return;
      // Read when the check runs, not when it is scheduled, so a setting changed in between still
      // counts.
      const { proofs } = this.world.settings;
      bank.is_active = proofs === 'Verified';
      user.details = {
        ...user.details,
        beneficiary_status: proofs,
        beneficiary_description:
          proofs === 'Rejected' ? 'The name differs from that on your PAN card.' : '',
      };
    });
  }

  /** Unlinks the bank account if there is no account number. */
  unlink(user: User, accountNumber?: string): void {
    const { bank, upi } = this.of(user);
    // Without a number this test is skipped, and the bank account is meant. UPI accounts can be
    // removed at any time.
    if (accountNumber !== undefined && upi?.account_number === accountNumber) {
      this.accounts.set(user.id, { bank });
      return;
    }
    if (!bank || (accountNumber !== undefined && bank.account_number !== accountNumber)) {
      return refuse(404, 'No such account', 'This account is not linked.');
    }
    // The waiting period protects verified accounts only. One that is unverified or rejected can
    // be removed at once.
    if (bank.is_active && this.world.now() - Date.parse(bank.created_at) < unlinkDelay) {
      return refuse(400, 'Not yet', 'A bank account can be unlinked 14 days after it was added.');
    }
    this.accounts.set(user.id, { upi });
    user.details = {
      ...user.details,
      beneficiary_added: false,
      beneficiary_status: '',
      beneficiary_description: 'Unlinked',
      bank_details: undefined,
    };
  }

  /** Takes the money immediately. Transfers to a bank account succeed after a delay. */
  withdraw(user: User, beneId: Id | undefined, amount: number): Posting {
    const { ledger, settings, agenda } = this.world;
    if (settings.payouts === 'error') {
      return refuse(503, 'Withdraw failed', 'Withdrawals are paused. Please try again tomorrow.');
    }
    const { bank, upi } = this.of(user);
    // Linking always sets a `beneId`, so a missing id matches no account.
    const account = [bank, upi].find((other) => other?.is_active && other.beneId === beneId);
    if (!account) return refuse(400, 'Withdraw failed', 'Choose an account that is verified.');
    const balance = ledger.balance(user.id);
    if (
      !Number.isInteger(amount) ||
      amount < minWithdraw ||
      amount > Math.min(maxWithdrawal, balance.winnings + balance.deposited)
    ) {
      return refuse(
        400,
        'Withdraw failed',
        `You can withdraw from ₹${minWithdraw} to ₹${maxWithdrawal}.`,
      );
    }
    // Up to two withdrawals can be pending at the same time; the third is refused.
    if (this.pending(user).length >= 2) {
      return refuse(409, 'Withdraw failed', 'Wait for your previous withdrawals to complete.');
    }
    // Winnings are used up before deposits. With 300 won and 500 deposited, a withdrawal of 400
    // changes winnings by -300 and deposits by 300 - 400 = -100. The bonus balance is never
    // touched.
    const winnings = Math.min(balance.winnings, amount);
    // Computed before the posting is made, so that this withdrawal is not yet in the ledger when
    // the liability is read.
    const tax = deductionOf(amount, taxOf(ledger, user.id).pending_tax_liability);
    const posting = ledger.post(
      user.id,
      { winnings: -winnings, deposited: winnings - amount },
      {
        transaction_type: 'Withdrawal',
        transaction_status: 'pending',
        details: {
          amount: amount - tax,
          tds_deducted: tax,
          payment_mode: account === upi ? 'UPI' : 'Bank transfer',
        },
      },
    );
    // The posting stays open until something else calls `conclude`.
    if (settings.payouts === 'pending') return posting;
    // UPI transfers end immediately, and so do failures of either kind. The posting returned is
    // therefore already settled in these cases, but still pending for a successful bank transfer.
    if (account === upi || settings.payouts === 'failed') {
      this.conclude(posting, settings.payouts);
    } else {
      agenda.add(this.world.now() + bankDelays.transfer, () => this.conclude(posting, 'success'));
    }
    return posting;
  }

  /** Ends a pending withdrawal. If it has failed, the user gets the money back. */
  conclude(posting: Posting, outcome: 'success' | 'failed'): void {
    // Makes repeated calls harmless: a scheduled transfer does nothing if the withdrawal was
    // already concluded by other means.
    if (posting.transaction_status !== 'pending') return;
    const { ledger } = this.world;
    if (outcome === 'failed') return ledger.settle(posting, 'failed', reversalOf(posting));
    ledger.settle(posting, 'success');
    const tax = posting.details.tds_deducted;
    if (!tax) return;
    // The details hold the amount after tax, so the tax is added back: 700 paid and 300 deducted
    // give a note about 1000. It is written on success only, and changes no balance because the
    // full amount was taken at the start.
    ledger.post(posting.userId, {}, taxNote((posting.details.amount ?? 0) + tax, tax));
  }
}
