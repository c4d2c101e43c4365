const [MIN_LENGTH, MAX_LENGTH] = [4, 15];

/** Team names have so many characters, and a search for fewer would find everybody. */
export const isSearchable = (text: string): boolean =>
  text.trim() !== '' && text.length >= MIN_LENGTH && text.length <= MAX_LENGTH;
