import type { TdsInfo, Transaction } from '../../src/core/records/wallet';
import type { Ledger, Note } from '../ledger';

export const taxRate = 0.3;
const rupees = (paise: number): number => Math.round(paise) / 100;

/** Calculates the tax on winnings from the transaction history. */
export function taxOf(ledger: Ledger, userId: number): Required<TdsInfo> {
  let won = 0;
  let spent = 0;
  let freebies = 0;
  let withheld = 0;
  for (const posting of ledger.postings(userId)) {
    const { transaction_type: type, transaction_status: status, changes, details } = posting;
    const { bonus = 0, deposited = 0, winnings = 0 } = changes;
    if (type === 'Won') won += winnings;
    if (type === 'JoinedContest' || type === 'Refunded') {
      spent -= bonus + deposited + winnings;
      freebies -= bonus;
    }
    if (type === 'Withdrawal' && status !== 'failed') withheld += 100 * (details.tds_deducted ?? 0);
  }
  const net = won - (spent - freebies);
  const liability = Math.max(0, net * taxRate);
  return {
    winnings_from_leagues: rupees(won),
    total_worth: rupees(spent),
    freebies_used: rupees(freebies),
    net_winnings: rupees(net),
    tax_liability: rupees(liability),
    pending_tax_liability: rupees(Math.max(0, liability - withheld)),
  };
}

/** Rounded up to whole rupees, like the app's preview. */
export const deductionOf = (amount: number, pendingTax: number): number =>
  Math.min(Math.ceil(amount * taxRate), pendingTax);

export const taxNote = (payout: number, tax: number, more?: Partial<Transaction>): Note => ({
  transaction_type: 'TDS_deduction',
  details: { amount: tax, winning_amount_in_league: payout, ...more },
});
