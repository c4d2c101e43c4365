import type { TdsInfo } from '../records/wallet';
import { taxBreakup, taxDeduction } from './taxBreakup';

const info = (net_winnings: number, tax_liability: number, pending?: number): TdsInfo => ({
  net_winnings,
  tax_liability,
  pending_tax_liability: pending,
});

test('the tax on all winnings', () => {
  expect(taxBreakup(info(800, 240, 180), 1000, 1000)).toMatchObject({
    deduction: 180,
    taxable: 600,
    nonTaxable: 400,
    credited: 820,
    previous: 60,
  });
});

test('the tax on a withdrawal', () => {
  expect(taxBreakup(info(1000, 300, 300), 500, 2000)).toMatchObject({
    deduction: 150,
    taxable: 500,
    remaining: 500,
    nonTaxable: 1000,
    credited: 350,
  });
});

test.each([undefined, 0, -50])('nothing is deducted if the pending tax is %p', (pending) => {
  const { deduction, credited } = taxBreakup(info(800, 240, pending), 500, 500);
  expect([deduction, credited]).toEqual([0, 500]);
});

test('the tax is rounded up to whole rupees, without floating-point noise', () => {
  const deduction = (amount: number) => taxDeduction(amount, info(10_000, 3000, 3000));
  expect([3.34, 110, 0.01].map(deduction)).toEqual([2, 33, 1]);
});
