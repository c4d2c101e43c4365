export const MAX_BYTES = 3_000_000;

/** Returns the number of bytes in a base64 string. */
export const getBase64Size = (base64: string): number =>
  Math.floor((base64.replace(/=+$/, '').length * 3) / 4);
