/** Messages contain only strings, but phones may return them parsed. */
export const stringifyValues = (data: object): Record<string, string> =>
  Object.fromEntries(
    Object.entries(data).map(([name, value]) => [
      name,
      typeof value === 'string' ? value : JSON.stringify(value),
    ]),
  );
