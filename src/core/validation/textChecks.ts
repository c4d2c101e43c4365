/** Returns undefined if the value is not a string. For data from outside the app. */
export const asString = (value: unknown): string | undefined =>
  typeof value === 'string' ? value : undefined;

/** Also true if the value is not a number. */
export const isDecimal = (value: number | string): boolean =>
  Number(value) - Math.floor(Number(value)) !== 0;

/** True if there are only digits. */
export const hasNumber = (text: string): boolean => /^\d+$/.test(text);

export const hasWhiteSpace = (text = ''): boolean => /\s/.test(text);

export const isAlpha = (text: string): boolean => /^[a-z\s]+$/i.test(text);

export const isAlphaNumeric = (text: string): boolean => /^[a-z\d]*$/i.test(text);

/** Counts the characters that are not white space. */
export const testSpaces = (text: unknown): number =>
  typeof text === 'string' ? text.replace(/\s/g, '').length : 0;
