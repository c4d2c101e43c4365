import { hasWhiteSpace } from '../../../core/textChecks';
import { validationMessage } from '../../../core/validationMessage';

export interface Entry {
  text: string;
  /** The field itself refuses it. */
  isMistake: boolean;
}

/** The old and the new password, or for a first one the same twice. Missing until something was typed. */
export type Passwords = readonly [first?: Entry, second?: Entry];

const texts = validationMessage.password;

function ownFault({ text, isMistake }: Entry): string | undefined {
  if (!isMistake) return undefined;
  if (!text.trim()) return texts.emptyError;
  return hasWhiteSpace(text) ? texts.BlankSpaceError : texts.validationError;
}

/** What is wrong with each of the two, if anything. */
export function passwordFaults(
  [first, second]: Passwords,
  isChange: boolean,
): [first?: string, second?: string] {
  const firstFault = first && ownFault(first);
  const own = second && ownFault(second);
  if (!second?.text) return [firstFault, own];
  const isSame = first?.text === second.text;
  if (isChange) return [firstFault, isSame ? "old and new password shouldn't be same" : own];
  const differs = !!first?.text && !isSame;
  return [firstFault, differs ? texts.conformationError : own];
}
