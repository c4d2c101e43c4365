import { formatIndianCurrency } from '../../../../core/format/currency';

/** One place of a number: a separator, or the digits that it shows one after the other. */
type RollingPlace = string | readonly number[];

function listDigits(from: number, to: number): number[] {
  const direction = to < from ? -1 : 1;
  return Array.from({ length: Math.abs(to - from) + 1 }, (_, index) => from + direction * index);
}

/** Returns how each digit of the amount rolls from its old value to the new one. */
export function getRollingPlaces(from: number, to: number): RollingPlace[] {
  const oldDigits = String(from).padStart(String(to).length, '0');
  let place = 0;
  return formatIndianCurrency(to)
    .split('')
    .map((character) => {
      if (character === ',') return character;
      const digit = Number(oldDigits[place]) || 0;
      place += 1;
      return character === '.' ? character : listDigits(digit, Number(character));
    });
}
