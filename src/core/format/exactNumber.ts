/** Returns the string itself if a number would be rounded, such as an id with 19 digits. */
export function exactNumber(text: string): number | string {
  const number = Number(text);
  return Math.abs(number) <= Number.MAX_SAFE_INTEGER ? number : text;
}
