import { formatIndianCurrency } from '../../../../core/currency';

/** A sign that stays, or the digits through which a place rolls. */
type RollingPlace = string | readonly number[];

function steps(from: number, to: number): number[] {
  const way = to < from ? -1 : 1;
  return Array.from({ length: Math.abs(to - from) + 1 }, (_, index) => from + way * index);
}

/** How each place of an amount gets from the old figure to the new one. */
export function rollingPlaces(from: number, to: number): RollingPlace[] {
  const old = String(from).padStart(String(to).length, '0');
  let place = 0;
  return formatIndianCurrency(to)
    .split('')
    .map((sign) => {
      if (sign === ',') return sign;
      const digit = Number(old[place]) || 0;
      place += 1;
      return sign === '.' ? sign : steps(digit, Number(sign));
    });
}
