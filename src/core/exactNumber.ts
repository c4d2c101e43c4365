/** The number in a text, or the text itself if a number would round it, such as an id of 19 digits. */
export function exactNumber(text: string): number | string {
  const number = Number(text);
  return Math.abs(number) <= Number.MAX_SAFE_INTEGER ? number : text;
}
