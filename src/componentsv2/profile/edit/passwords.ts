import { hasWhiteSpace } from '../../../core/validation/textChecks';
import { validationMessage } from '../../../core/validation/validationMessage';

export interface PasswordInput {
  text: string;
  /** True if the text field itself refuses the text. */
  isMistake: boolean;
}

/** The old and the new password, or the first password twice. Undefined until the user types. */
export type Passwords = readonly [first?: PasswordInput, second?: PasswordInput];

const texts = validationMessage.password;

function getInputError({ text, isMistake }: PasswordInput): string | undefined {
  if (!isMistake) return undefined;
  if (!text.trim()) return texts.emptyError;
  return hasWhiteSpace(text) ? texts.BlankSpaceError : texts.validationError;
}

/** Returns the error message of each field. */
export function getPasswordErrors(
  [first, second]: Passwords,
  isChange: boolean,
): [first?: string, second?: string] {
  const firstError = first && getInputError(first);
  const secondError = second && getInputError(second);
  if (!second?.text) return [firstError, secondError];
  const isSame = first?.text === second.text;
  if (isChange)
    return [firstError, isSame ? "old and new password shouldn't be same" : secondError];
  const differs = !!first?.text && !isSame;
  return [firstError, differs ? texts.conformationError : secondError];
}
