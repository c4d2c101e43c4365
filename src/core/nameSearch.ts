const [MIN_LENGTH, MAX_LENGTH] = [4, 15];

/** Team names have 4 to 15 characters. Shorter searches would find too many users. */
export const isSearchable = (text: string): boolean =>
  text.trim() !== '' && text.length >= MIN_LENGTH && text.length <= MAX_LENGTH;
