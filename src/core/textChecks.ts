/** What comes from outside, where it is a text. */
export const asString = (value: unknown): string | undefined =>
  typeof value === 'string' ? value : undefined;

/** Whether there is a fraction; what is no number counts as one. */
export const isDecimal = (value: number | string): boolean =>
  Number(value) - Math.floor(Number(value)) !== 0;

/** Digits and nothing else. */
export const hasNumber = (text: string): boolean => /^\d+$/.test(text);

export const hasWhiteSpace = (text = ''): boolean => /\s/.test(text);

export const isAlpha = (text: string): boolean => /^[a-z\s]+$/i.test(text);

export const isAlphaNumeric = (text: string): boolean => /^[a-z\d]*$/i.test(text);

/** How many characters are no white space, so that a blank text counts as none. */
export const testSpaces = (text: unknown): number =>
  typeof text === 'string' ? text.replace(/\s/g, '').length : 0;
