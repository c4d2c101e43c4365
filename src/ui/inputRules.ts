import { hasWhiteSpace } from '../core/textChecks';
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
} from '../core/validators';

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

/** Chooses a field's keyboard, its content rule, whether its text is hidden, and what stands at its right. */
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

const OTP_LENGTH = 6;

export interface InputRules {
  type?: InputType;
  /** Bounds of the text's length; 0 is none. */
  min?: number;
  max?: number;
  /** `max` bounds the number itself. */
  isNumber?: boolean;
  dontAllowSpace?: boolean;
  /** A further rule, by its name. */
  validationType?: string;
  isOTP?: boolean;
}

/** Such a text is not even reported, so that the screen's own text stays. */
export const isRefused = (text: string, type?: InputType): boolean =>
  type === 'team_name' && /^\d/.test(text);

export function breaksRules(text: string, rules: InputRules): boolean {
  const { type = 'text', min, max } = rules;
  if (!text.trim()) return true;
  if (rules.dontAllowSpace && hasWhiteSpace(text)) return true;
  if (min && text.length < min) return true;
  // `!(x <= max)` and not `x > max`, so that a text that is no number is refused, too.
  if (max && !((rules.isNumber ? Number(text) : text.length) <= max)) return true;
  if (type in contentRules && !contentRules[type as keyof typeof contentRules](text)) return true;
  if (!validateType(text, rules.validationType)) return true;
  return !!rules.isOTP && text.length !== OTP_LENGTH;
}
