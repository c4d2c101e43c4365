const invisibleCharacters = /[\u061C\u200B-\u200F\u202A-\u202E\u2060-\u2069\uFEFF]/g;

/** Those of Urdu and Arabic. */
const arabicDigits = /[\u0660-\u0669\u06F0-\u06F9]/g;

/** From the first Devanagari digit to the last Malayalam one. */
const indianCharacters = /[\u0966-\u0D6F]/g;
const FIRST_DIGIT = 0x966;
/** The digits of the next script follow at this distance. */
const SCRIPT_SIZE = 0x80;

/**
 * Writes the digits of Indian and Arabic scripts as 0 to 9, and removes the invisible characters of
 * copied texts. Only for numbers, codes and addresses: names and emojis need these characters.
 */
export const toPlainText = (text: string): string =>
  text
    .replace(invisibleCharacters, '')
    .replace(arabicDigits, (digit) => String(digit.charCodeAt(0) % 16))
    .replace(indianCharacters, (character) => {
      const digit = (character.charCodeAt(0) - FIRST_DIGIT) % SCRIPT_SIZE;
      return digit < 10 ? String(digit) : character;
    });
