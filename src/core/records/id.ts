/** Servers send ids as numbers or as their decimal texts. */
export type Id = number | string;

/** Whether two ids name the same thing: 7 equals "7". Absent ids equal nothing. */
export const sameId = (a: Id | null | undefined, b: Id | null | undefined): boolean =>
  a !== null && a !== undefined && b !== null && b !== undefined && String(a) === String(b);
