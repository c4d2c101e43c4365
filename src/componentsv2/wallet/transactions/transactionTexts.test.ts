/*
 * Pins down the texts, signs and icons that are derived from raw transactions, mostly with tables
 * that pair an input with its expected results. The main table checks the label, the amount and
 * the status of each row together, in the layout of the list and with GST shown. Smaller tests
 * cover the details, the entry of a contest, the time and the icons.
 */
import type { Transaction } from '../../../core/records/wallet';
import {
  hasDetails,
  transactionAmount,
  transactionEntry,
  transactionIcon,
  transactionLabel,
  transactionStatus,
  transactionTime,
} from './transactionTexts';

const list = { showsGst: true, isDetailed: false };
const entry = 'JoinedContest (Super League - KNC vs SNS)(2 x ₹49)';

/**
 * The extra fields are spread last, so a row can replace the default status, even with undefined
 * as the row for "Expired" does.
 */
const create = (
  transaction_type: string,
  amount: number,
  extra: Transaction = {},
): Transaction => ({
  transaction_type,
  amount,
  transaction_status: 'success',
  ...extra,
});
const deposit = (extra: Transaction) => create('Deposited', 1000, extra);
const daily = { additional_description: 'Daily Strike reward' };

// The columns are the transaction, its label, its amount, the word of its status and the
// calculation. A missing fourth column expects no status, as for TDS_deduction, and a missing
// fifth expects a result without parts. The first two rows show that a deposit needs a
// gst_deducted of 0 for its plus sign: a missing value is not enough.
test.each<[Transaction, ...(string | undefined)[]]>([
  [deposit({ gst_deducted: 0 }), 'Deposited', '+ ₹1,000', 'Success'],
  [deposit({}), 'Deposited', '₹1,000', 'Success'],
  [deposit({ gst_deducted: 0, transaction_status: 'FAILED' }), 'Deposited', '₹1,000', 'Failed'],
  [deposit({ gst_deducted: 280 }), ' Deposit + GST', '₹1,000 + ₹280', 'Success'],
  [create('Withdrawal', 700, { transaction_status: 'Pending' }), 'Withdrawal', '₹700', 'Pending'],
  [
    create('Withdrawal', 700, { tds_deducted: 300 }),
    'Withdrawal - TDS',
    '₹1,000 - ₹300',
    'Success',
  ],
  [create('withdrawal', 700), 'withdrawal', '- ₹700', 'Success'],
  [create('TDS_deduction', 300), 'TDS(Tax) Deduction', '- ₹300'],
  [create('JoinedContest', 49), 'JoinedContest', '- ₹49', 'Success'],
  [create('JoinedContest', 0), 'JoinedContest', '₹0', 'Success'],
  [
    create('JoinedContest', 98, { default_transaction_status: entry }),
    'JoinedContest',
    '- ₹98',
    'Success',
    '₹(2 x ₹49)',
  ],
  [create('Won (Super League)', 150000), 'Won (Super League)', '+ ₹1,50,000', 'Success'],
  [create('Refunded', 49.5), 'Refunded', '+ ₹49.5', 'Success'],
  [create('Bonus', 150, { transaction_status: 'Success' }), 'Club Bonus', '+ ₹150', 'Success'],
  [create('Bonus', 25, { transaction_status: 'Sign-up' }), 'Sign-up', '+ ₹25', 'Bonus'],
  [create('Expired', 100, { transaction_status: undefined }), 'Bonus Expiry', '- ₹100'],
  [create('PERQS_ADD', 250), 'Share & Earn', '+250', 'Success'],
  [create('PERQS_ADD', 250, daily), 'Daily Strike reward', '+250', 'Success'],
  [create('PERQS_REMOVE', 1200), 'PERQ Redeem', '-1,200', 'Success'],
  [create('Aadhaar Verified', 20), 'Aadhaar Verified Reward', '₹20', 'Success'],
  [{ transaction_type: 'Won' }, 'Won', '', 'Pending'],
  [{}, '', '', 'Pending'],
])('%j has the label "%s" and the amount "%s"', (...row) => {
  const [transaction, label, text, status, parts] = row;
  expect(transactionLabel(transaction, true)).toBe(label);
  expect(transactionAmount(transaction, list)).toEqual(parts ? { text, parts } : { text });
  expect(transactionStatus(transaction)?.word).toBe(status);
});

// The sum of 700.1 and 300.2 has to be exactly 1000.3, because parts prints the number as it is.
// Only text is formatted, hence "₹1,280" below "(₹1000 + ₹280)".
test.each<[string, Transaction, boolean, { text: string; parts?: string }]>([
  [
    'tax',
    create('Withdrawal', 700.1, { tds_deducted: 300.2 }),
    true,
    { text: '₹700.1', parts: '(₹1000.3- ₹300.2)' },
  ],
  ['GST', deposit({ gst_deducted: 280 }), true, { text: '₹1,280', parts: '(₹1000 + ₹280)' }],
  ['GST that is not shown', deposit({ gst_deducted: 280 }), false, { text: '₹1,000' }],
])('the details show an amount with %s', (_, transaction, showsGst, amount) => {
  expect(transactionAmount(transaction, { showsGst, isDetailed: true })).toEqual(amount);
});

// The leading space belongs to the expected label; TransactionCard trims it.
test('without GST, the label of a deposit is "Wallet Deposit"', () => {
  expect(transactionLabel(deposit({ gst_deducted: 280 }), false)).toBe(' Wallet Deposit');
});

// The league ends at the first hyphen, and the fees are in the second pair of brackets. "Joined
// (Super League)" has neither a hyphen nor a second pair, so the result is undefined and not half
// filled.
test.each([
  [entry, { league: 'Super League', fees: '2 x ₹49' }],
  ['X(ab-cd)(ef)', { league: 'ab', fees: 'ef' }],
  ['JoinedContest - paid', undefined],
  ['Joined (Super League)', undefined],
  [undefined, undefined],
])('the entry in "%s" is %j', (default_transaction_status, expected) => {
  expect(transactionEntry({ default_transaction_status })).toEqual(expected);
});

test('the time is the time of the last change', () => {
  // Month 2 is March, as months count from 0. The date is created in local time and formatted in
  // local time, so the expected hour holds in any time zone.
  const updatedAt = new Date(2024, 2, 5, 19, 45).toISOString();
  expect(transactionTime({ updatedAt })).toBe('07:45 PM, 05 Mar 2024');
  expect(transactionTime({ updated_at: updatedAt })).toBe('07:45 PM, 05 Mar 2024');
  expect(transactionTime({})).toBe('');
});

test('only some types have details, and daily rewards have their own icon', () => {
  const kinds = [
    'JoinedContest(2)',
    'Bonus',
    'PERQS_ADD',
    'Withdrawal',
    'TDS_deduction',
    'Aadhaar',
  ];
  const kindsWithDetails = kinds.filter((transaction_type) => hasDetails({ transaction_type }));
  expect(kindsWithDetails).toEqual(['Withdrawal', 'TDS_deduction', 'Aadhaar']);
  expect(transactionIcon(create('PERQS_ADD', 1))).toBe('shareAndEarn');
  expect(transactionIcon(create('PERQS_ADD', 1, daily))).toBe('redeem');
  expect(transactionIcon(create('Aadhaar', 1))).toBeUndefined();
});
