import { hasWhiteSpace } from '../../../core/validation/textChecks';
import {
  validateAlphabets,
  validateNonSpecialCharacters,
} from '../../../core/validation/validators';

const nameLength = { min: 3, max: 15 };
const maxDescriptionLength = 50;

/** Returns an error message, or undefined if the name is valid. */
export function validateClubName(name: string, isTaken: boolean): string | undefined {
  if (hasWhiteSpace(name)) return 'Blank space are not allowed';
  if (name.length > nameLength.max) return 'Clubname should contain max 15 alphabet.';
  if (!name) return 'Clubname should not be empty.';
  if (name.length < nameLength.min) return 'Clubname should contain atleast 3 alphabet.';
  if (isTaken) return 'Clubname is not available';
  if (!validateNonSpecialCharacters(name)) return 'Clubname cannot have special characters.';
  return undefined;
}

export function validateDescription(description: string): string | undefined {
  if (hasWhiteSpace(description)) return 'Blank space are not allowed';
  if (!description || !validateAlphabets(description)) {
    return 'description should contain only alphabets';
  }
  return description.length > maxDescriptionLength
    ? 'description should contain max 50 alphabet.'
    : undefined;
}

/** Other names are not checked on the server. */
export const hasValidLength = ({ length }: string): boolean =>
  length >= nameLength.min && length <= nameLength.max;
