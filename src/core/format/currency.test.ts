import { formatIndianCurrency, shortIndianCurrency } from './currency';

test.each([
  [5, '5'],
  [999, '999'],
  [1000, '1,000'],
  [99999, '99,999'],
  [100000, '1,00,000'],
  [1234567, '12,34,567'],
  [123456789012, '1,23,45,67,89,012'],
  [1234567.891, '12,34,567.891'],
  [1871.8899999999999, '1,871.89'],
  ['2500.50000', '2,500.50000'],
  ['1234.', '1,234.'],
  ['0025', '0,025'],
  [-1234567, '-12,34,567'],
  [-123, '-123'],
  ['1234.5.6', '1,234'],
  ['unlimited', 'unlimi,ted'],
  ['', ''],
])('%p is formatted as %p', (value, text) => {
  expect(formatIndianCurrency(value)).toBe(text);
});

test('the rupee sign comes first', () => {
  expect(formatIndianCurrency(2500.5, true)).toBe('₹2,500.5');
  expect(formatIndianCurrency(-1000, true)).toBe('₹-1,000');
});

test('null and undefined are returned unchanged', () => {
  expect(formatIndianCurrency(undefined, true)).toBeUndefined();
  expect(formatIndianCurrency(null)).toBeNull();
});

test.each([
  [99_99_999.5, '₹99,99,999.5'],
  [1_00_00_000, '₹1 Cr'],
  [1_15_00_000, '₹1.15 Cr'],
  [12_34_99_999.99, '₹12.34 Cr'],
  [1234_50_00_000, '₹1,234.5 Cr'],
])('%p is shortened to %p', (value, text) => {
  expect(shortIndianCurrency(value, true)).toBe(text);
});
