export const MAX_BYTES = 3_000_000;

/** How many bytes a base64 text holds. */
export const bytesOf = (base64: string): number =>
  Math.floor((base64.replace(/=+$/, '').length * 3) / 4);
