import { validationMessage } from '../../../core/validation/validationMessage';
import type { Key } from '../keypad/KeyGrid';
import {
  calculateGst,
  isPayable,
  getLimitError,
  pressKey,
  getInitialAmount,
  getDepositTier,
} from './depositAmount';

const { minError, maxError } = validationMessage.addMoney;

test.each<[keys: Key[], amount: string | 0]>([
  [['0', '00'], 0],
  [['5', '00', '0'], '5000'],
  [['9', '9', '9', '9', '9', '9', '9'], '999999'],
  [['9', '9', '9', '9', '9', '00'], '99999'],
  [['5', 'backspace'], ''],
  [['backspace'], ''],
  [['backspace', '0', '7'], '7'],
])('the keys %j result in %j', (keys, amount) => {
  expect(keys.reduce(pressKey, getInitialAmount())).toBe(amount);
});

test.each([
  [undefined, 0],
  [0, 0],
  [30, '30'],
  ['37.5', '38'],
  [10, '25'],
])('the suggested amount %j becomes %j', (suggested, amount) => {
  expect(getInitialAmount(suggested)).toBe(amount);
});

test.each([
  [0, false, undefined, 'Deposit', 0],
  ['', false, minError, 'Deposit', 0],
  ['24', false, minError, 'Deposit', 7],
  ['25', true, undefined, 'Rookie', 7],
  ['200', true, undefined, 'Casual', 56],
  ['250', true, undefined, 'Casual', 70],
  ['500', true, undefined, 'Enthusiast', 140],
  ['1500', true, undefined, 'Pro', 420],
  ['10000', true, undefined, 'High Roller', 2800],
  ['20000', true, undefined, 'Legend', 5600],
  ['99999', true, undefined, 'Ultra-Legend', 28_000],
  ['100000', false, maxError, 'Ultra-Legend', 28_000],
] as const)(
  '%j is payable: %s, with the error "%s", the caption "%s" and a tax of %i',
  (amount, payable, error, caption, gst) => {
    expect([
      isPayable(amount),
      getLimitError(amount),
      getDepositTier(amount).caption,
      calculateGst(amount),
    ]).toEqual([payable, error, caption, gst]);
  },
);
