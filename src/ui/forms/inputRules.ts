import { hasWhiteSpace } from '../../core/validation/textChecks';
import {
  validateAadhaarNumber,
  validateBankAccountNumber,
  validateDate,
  validateEmail,
  validateIfscCode,
  validateMobile,
  validateMonth,
  validatePanCard,
  validatePassword,
  validateType,
  validateUPI,
  validateYear,
} from '../../core/validation/validators';

const contentRules = {
  password: validatePassword,
  bank: validateBankAccountNumber,
  pan: validatePanCard,
  ifsc: validateIfscCode,
  aadhaar: validateAadhaarNumber,
  email: validateEmail,
  date: validateDate,
  month: validateMonth,
  year: validateYear,
  upi: validateUPI,
  phone: validateMobile,
  mobile: validateMobile,
};

/**
 * Determines the keyboard, the validation and the icon of a field, and whether its text is masked.
 */
export type InputType =
  | keyof typeof contentRules
  | 'team_name'
  | 'referral'
  | 'promo'
  | 'search'
  | 'clear'
  | 'paste'
  | 'number'
  | 'numberpad'
  | 'text';

const codeTypes: readonly InputType[] = ['aadhaar', 'ifsc', 'pan'];

export const isCode = (type: InputType): boolean => codeTypes.includes(type);

/** Users copy these codes from messages. "search" is for the codes of leagues. */
const sharedCodeTypes: readonly InputType[] = ['referral', 'promo', 'search'];

/** True if the field accepts copied codes with invisible characters, or digits of other scripts. */
export const needsPlainText = (type: InputType): boolean =>
  isCode(type) || sharedCodeTypes.includes(type);

/**
 * Removes the spaces from codes, which may have been copied with some. They don't count for
 * `maxLength`. Emails lose only the spaces around them, which some keyboards add: without the space
 * in "my asha@mail.com", it would be another address.
 */
export function cleanText(
  typed: string,
  current: string,
  type: InputType,
  maxLength = Infinity,
): string {
  if (type === 'email') return typed.trim();
  if (!isCode(type)) return typed;
  const text = typed.replaceAll(/\s/g, '');
  if (text.length <= maxLength) return text;
  // A key in a full field must not push out the last character. A pasted text replaces the old one.
  const isKey =
    text.length === maxLength + 1 &&
    Array.from(text, (_, at) => text.slice(0, at) + text.slice(at + 1)).includes(current);
  return isKey ? current : text.slice(0, maxLength);
}

const OTP_LENGTH = 6;

export interface InputRules {
  type?: InputType;
  /** The allowed length. 0 means no limit. */
  min?: number;
  max?: number;
  /** `max` limits the number instead of the length. */
  isNumber?: boolean;
  dontAllowSpace?: boolean;
  /** The name of an additional rule: see `validateType`. */
  validationType?: string;
  isOTP?: boolean;
}

/** True if the field must not even report the text, so that its old text stays. */
export const isRefused = (text: string, type?: InputType): boolean =>
  type === 'team_name' && /^\d/.test(text);

export function breaksRules(text: string, rules: InputRules): boolean {
  const { type = 'text', min, max } = rules;
  if (!text.trim()) return true;
  if (rules.dontAllowSpace && hasWhiteSpace(text)) return true;
  if (min && text.length < min) return true;
  // `!(x <= max)` instead of `x > max`, so that text that is not a number is refused, too.
  if (max && !((rules.isNumber ? Number(text) : text.length) <= max)) return true;
  if (type in contentRules && !contentRules[type as keyof typeof contentRules](text)) return true;
  if (!validateType(text, rules.validationType)) return true;
  return !!rules.isOTP && text.length !== OTP_LENGTH;
}
