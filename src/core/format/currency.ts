/** Removes floating-point noise: 1871.8899999999999 becomes 1871.89. */
const removeRoundingError = (value: string | number): string =>
  String(typeof value === 'number' ? Number(value.toFixed(6)) : value);

/**
 * Formats an amount with Indian digit grouping, such as "12,34,567.5". Keeps the decimals, null and
 * undefined. Use it for all amounts on the screen.
 */
export function formatIndianCurrency(value: string | number, withSymbol?: boolean): string;
export function formatIndianCurrency<Absent extends null | undefined>(
  value: string | number | Absent,
  withSymbol?: boolean,
): string | Absent;
export function formatIndianCurrency(
  value: string | number | null | undefined,
  withSymbol = false,
): string | null | undefined {
  if (value === null || value === undefined) return value;

  const [whole = '', ...fractions] = removeRoundingError(value).split('.');
  const sign = whole.startsWith('-') ? '-' : '';
  const digits = whole.slice(sign.length);
  const pairs = digits.slice(0, -3).replace(/\B(?=(\d{2})+(?!\d))/g, ',');
  const grouped = pairs ? `${pairs},${digits.slice(-3)}` : digits;
  const fraction = fractions.length === 1 ? `.${fractions[0]}` : '';
  return `${withSymbol ? '₹' : ''}${sign}${grouped}${fraction}`;
}

const LAKH = 100_000;

/** For narrow places: from one crore (10 million) on, shows crores, rounded down. */
export function shortIndianCurrency(value: string | number, withSymbol?: boolean): string;
export function shortIndianCurrency(
  value?: string | number,
  withSymbol?: boolean,
): string | undefined;
export function shortIndianCurrency(value?: string | number, withSymbol = false) {
  const lakhs = Math.floor(Number(value) / LAKH);
  return lakhs >= 100
    ? `${formatIndianCurrency(lakhs / 100, withSymbol)} Cr`
    : formatIndianCurrency(value, withSymbol);
}
