/*
 * Holds the password length limits and picks the message for a password that breaks the rules.
 */
import { hasWhiteSpace } from '../../../core/validation/textChecks';
import { validationMessage } from '../../../core/validation/validationMessage';

export const passwordLength = { min: 6, max: 15 };

/**
 * Call it for a password already found invalid: the last case is a fallback, so "abcdef" would
 * also get the maximum-length text.
 */
export function getPasswordError(password: string): string {
  const texts = validationMessage.password;
  if (!password.trim()) return texts.emptyError;
  if (hasWhiteSpace(password)) return texts.BlankSpaceError;
  return password.length < passwordLength.min ? texts.validationError : texts.maxError;
}
