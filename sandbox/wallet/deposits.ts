/*
 * Takes payment orders from creation to a final result, and pays out everything that a successful
 * deposit brings. An order starts without a posting; the first call of `conclude` adds a pending
 * one that changes no balance, and `credit` or `fail` then settles it. After that, further results
 * are ignored, so a repeated success pays only once. `verification` on the order always holds the
 * latest answer about the payment.
 */
import type { OrderVerification } from '../../src/core/records/wallet';
import { refuse } from '../http';
import type { Posting } from '../ledger';
import type { User } from '../users/users';
import type { World } from '../world';
import { payDepositBonus, payReferralBonus, releaseSignUpBonus } from './bonuses';

declare module '../world' {
  interface World {
    readonly deposits: Deposits;
  }
}

const minDeposit = 25;
const maxDeposit = 99_999;
/** Included in the amount: of ₹128, ₹100 reach the wallet. */
const gstRate = 0.28;

export type Outcome = 'paid' | 'pending' | 'failed';

export interface Order {
  readonly id: string;
  readonly session: string;
  readonly userId: number;
  /** In rupees, including tax. */
  readonly amount: number;
  /** In rupees. */
  readonly gst: number;
  /** Undefined while the checkout page is open, and after a cancellation. */
  posting?: Posting;
  verification: OrderVerification;
}

/** Payment orders. The app creates them, and the user decides their result on the checkout page. */
export class Deposits {
  private readonly orders = new Map<string, Order>();

  constructor(private readonly world: World) {}

  create(user: User, amount: number): Order {
    // Blocks new orders only. Orders that exist already can still be concluded.
    if (this.world.settings.depositsStopped) {
      return refuse(503, 'Deposits are paused', 'Please try again in a while.');
    }
    // The limits are checked against the amount without tax: with GST on, 32 rupees leave exactly
    // 25 and pass, while 31 leave 24 and are refused. Rounding keeps both the deposit and the tax
    // in whole rupees.
    const deposit = this.world.settings.gst ? Math.round(amount / (1 + gstRate)) : amount;
    if (!Number.isInteger(amount) || deposit < minDeposit || deposit > maxDeposit) {
      const message = `Enter an amount from ₹${minDeposit} to ₹${maxDeposit}.`;
      return refuse(400, 'Unable to add money', message, { amount: message });
    }
    const id = `order_${this.world.nextId()}`;
    const order: Order = {
      id,
      session: `session_${id}`,
      userId: user.id,
      amount,
      gst: amount - deposit,
      verification: { txStatus: 'PENDING', orderStatus: 'ACTIVE', amount },
    };
    this.orders.set(id, order);
    return order;
  }

  get(id: string): Order {
    return this.orders.get(id) ?? refuse(404, 'No such order', 'This payment is not known.');
  }

  bySession(session: string): Order {
    return this.get(session.replace(/^session_/, ''));
  }

  /** Handles the result from the payment gateway. Decided orders don't change any more. */
  conclude(id: string, outcome: Outcome, mode = 'UPI'): Order {
    const order = this.get(id);
    const isDecided = order.posting && order.posting.transaction_status !== 'pending';
    if (isDecided) return order;
    // An order that was left pending keeps its first posting, so the `mode` of a later call has no
    // effect.
    order.posting ??= this.world.ledger.post(
      order.userId,
      {},
      {
        transaction_type: 'Deposited',
        transaction_status: 'pending',
        details: {
          amount: order.amount - order.gst,
          gst_deducted: order.gst,
          additional_description: mode,
        },
      },
    );
    if (outcome === 'paid') this.credit(order, order.posting);
    if (outcome === 'failed') this.fail(order, order.posting);
    return order;
  }

  concludePosting(posting: Posting, outcome: 'success' | 'failed'): void {
    // Compares by identity, so the caller must pass the very object that the order holds. Postings
    // without an order are ignored.
    const order = [...this.orders.values()].find((other) => other.posting === posting);
    if (order) this.conclude(order.id, outcome === 'success' ? 'paid' : 'failed');
  }

  private credit(order: Order, posting: Posting): void {
    const { ledger, luckyCards, users } = this.world;
    // Has to be determined before `settle` gives this posting its own `deposited` change. Failed
    // and pending deposits carry no such change and don't count.
    const isFirst = !ledger
      .postings(order.userId)
      .some((other) => other.transaction_type === 'Deposited' && other.changes.deposited);
    const deposit = order.amount - order.gst;
    ledger.settle(posting, 'success', { deposited: deposit });
    payDepositBonus(this.world, order.userId, deposit);
    const user = users.get(order.userId)!;
    // Runs before `verification` is built, so `remaining_signup_bonus` is what is left after this
    // release. With 75 outstanding, the user gets 25 and sees 50.
    const earned = releaseSignUpBonus(this.world, user);
    payReferralBonus(this.world, user, deposit);
    order.verification = {
      txStatus: 'SUCCESS',
      orderStatus: 'PAID',
      amount: order.amount,
      bonus_card: luckyCards.draw(order.userId, deposit),
      signup_bonus_earned: earned || undefined,
      remaining_signup_bonus: earned ? user.signUpBonus : undefined,
      first_deposit_bonus_added: isFirst && earned > 0,
    };
  }

  private fail(order: Order, posting: Posting): void {
    this.world.ledger.settle(posting, 'failed');
    // Keeps the amounts but overwrites the payment mode, because both use
    // `additional_description`.
    posting.details = { ...posting.details, additional_description: 'AUTHORIZATION_FAILED' };
    order.verification = {
      txStatus: 'FAILED',
      orderStatus: 'EXPIRED',
      amount: order.amount,
      reason: 'Your bank has declined the payment.',
    };
  }
}
