/** Two states have two codes each. Maps use the first one, profiles the second one. */
const alternativeCodes = [
  ['OR', 'OD'],
  ['TG', 'TL'],
];

/** Adds the second code of these states, so that both are found. */
export const addAlternativeCodes = (states: readonly string[]): string[] => [
  ...new Set(
    states.flatMap((state) => alternativeCodes.find((codes) => codes.includes(state)) ?? state),
  ),
];

/**
 * Payments are blocked while the phone is in one of these states. Which residents may not play is
 * defined by the hosted file only.
 */
export const RESTRICTED_STATE_CODES: readonly string[] = addAlternativeCodes(
  'AP,NL,SK,AS,OR,TG'.split(','),
);

/** The same states by name. Bank accounts from there are not accepted. */
export const RESTRICTED_STATES: readonly string[] = [
  'ANDHRA PRADESH',
  'ASSAM',
  'SIKKIM',
  'TELANGANA',
  'NAGALAND',
  'ODISHA',
];
