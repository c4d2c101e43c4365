/** Some servers send ids as numbers, others as strings. */
export type Id = number | string;

/** True if both ids are the same, as a number or a string. A missing id never equals another. */
export const sameId = (a: Id | null | undefined, b: Id | null | undefined): boolean =>
  a !== null && a !== undefined && b !== null && b !== undefined && String(a) === String(b);
