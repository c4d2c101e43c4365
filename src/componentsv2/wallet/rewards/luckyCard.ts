import type { LuckyCard } from '../../../core/records/wallet';

/** Repeated values are more likely. */
const multipliers = [0.3, 0.2, 0.4, 0.2, 0.4, 0.2, 0.4, 0.6, 0.8, 1.2, 1.2, 1.4, 1.5, 1.6, 1.8, 2];

/**
 * Returns the amounts on the cards that the user has not picked. They are random if the server
 * sends none.
 */
export function getOtherCardAmounts(
  { amount1, amount2 }: LuckyCard,
  random: () => number = Math.random,
): [number, number] {
  const randomAmount = (base: number) =>
    Math.round(base * (multipliers[Math.floor(random() * multipliers.length)] ?? 1));
  const second = amount2 && (amount2 === amount1 ? 0.03 * amount2 : amount2);
  return [
    amount1 ? Math.round(amount1) : randomAmount(35),
    second ? Math.round(second) : randomAmount(55),
  ];
}
