import { formatIndianCurrency } from '../../../../core/currency';

/** A separator, or the digits that one place of the number shows one after the other. */
type RollingPlace = string | readonly number[];

function listDigits(from: number, to: number): number[] {
  const direction = to < from ? -1 : 1;
  return Array.from({ length: Math.abs(to - from) + 1 }, (_, index) => from + direction * index);
}

/** Returns the steps of each place between two amounts. */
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
