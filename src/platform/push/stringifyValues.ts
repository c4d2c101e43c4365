/** Messages carry texts only, but phones may hand them over with the values that those stand for. */
export const stringifyValues = (data: object): Record<string, string> =>
  Object.fromEntries(
    Object.entries(data).map(([name, value]) => [
      name,
      typeof value === 'string' ? value : JSON.stringify(value),
    ]),
  );
