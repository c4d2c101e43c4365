/** Two states have two codes each: maps know them by the first, profiles by the second. */
const twins = [
  ['OR', 'OD'],
  ['TG', 'TL'],
];

/** Whoever looks for a state in the list finds it by either code. */
export const withBothCodes = (states: readonly string[]): string[] => [
  ...new Set(states.flatMap((state) => twins.find((codes) => codes.includes(state)) ?? state)),
];
