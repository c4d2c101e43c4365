/** Icons of payment methods. Brands get initials instead of their logos. */

const GROUND = '#5C6784';

const draw = (ground: string, lines: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24">${ground}` +
  `<path d="${lines}" fill="none" stroke="#FFFFFF" stroke-width="2" ` +
  'stroke-linecap="round" stroke-linejoin="round"/></svg>';

const square = (lines: string): string =>
  draw(`<rect x="1" y="1" width="22" height="22" rx="6" fill="${GROUND}"/>`, lines);
const round = (lines: string): string =>
  draw(`<circle cx="12" cy="12" r="11" fill="${GROUND}"/>`, lines);

const letters = {
  A: 'M8 17.5l4-11 4 11M9.3 14h5.4',
  F: 'M9 17.5v-11h6.5M9 12h5',
  G: 'M15.9 8.1a5.5 5.5 0 1 0 1.6 3.9H13',
  J: 'M14.5 6.5v7.8a3.2 3.2 0 0 1-6.4 0',
  M: 'M7 17.5v-11l5 7 5-7v11',
  P: 'M9 17.5v-11h3.6a3.2 3.2 0 0 1 0 6.4H9',
};

/** Wallets have square icons, payment apps round ones. */
export const paymentMarks = {
  upi: square('M13 5l-6 8.5h5L11 19l6-8.5h-5z'),
  card: square('M6 7h12a1 1 0 0 1 1 1v8a1 1 0 0 1-1 1H6a1 1 0 0 1-1-1V8a1 1 0 0 1 1-1zM5 11h14'),
  bank: square('M6 10l6-4 6 4zM8 10.5v6M12 10.5v6M16 10.5v6M6 17.5h12'),
  wallet: square('M16 8.5V6H7.5a1.5 1.5 0 0 0-1.5 1.5V16a2 2 0 0 0 2 2h10V8.5H7.5M14.5 13h.5'),
  jioMoney: square(letters.J),
  airtelMoney: square(letters.A),
  mobikwik: square(letters.M),
  paytm: square(letters.P),
  freecharge: square(letters.F),
  phonePe: round(letters.P),
  googlePay: round(letters.G),
  amazonPay: round(letters.A),
};
