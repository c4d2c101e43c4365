/** Two states have two codes each: maps know them by the first, profiles by the second. */
const alternativeCodes = [
  ['OR', 'OD'],
  ['TG', 'TL'],
];

/** Whoever looks for a state in the list finds it by either code. */
export const addAlternativeCodes = (states: readonly string[]): string[] => [
  ...new Set(
    states.flatMap((state) => alternativeCodes.find((codes) => codes.includes(state)) ?? state),
  ),
];

/** No phone may be there when money moves. Whose residents may not play, the hosted file says alone. */
export const RESTRICTED_STATE_CODES: readonly string[] = addAlternativeCodes(
  'AP,NL,SK,AS,OR,TG'.split(','),
);

/** The same by their names. No bank account may be held there. */
export const RESTRICTED_STATES: readonly string[] = [
  'ANDHRA PRADESH',
  'ASSAM',
  'SIKKIM',
  'TELANGANA',
  'NAGALAND',
  'ODISHA',
];
