/** Numbers are checked as strings. */
export type Entry = string | number | null | undefined;

const toText = (entry: Entry): string => String(entry ?? '');

const matches =
  (pattern: RegExp) =>
  (entry: Entry): boolean =>
    pattern.test(toText(entry));

export const validateMobile = matches(/^[6-9]\d{9}$/);
export const validatePanCard = matches(/^[a-z]{5}\d{4}[a-z]$/i);
export const validateIfscCode = matches(/^[a-z]{4}0[a-z\d]{6}$/i);
export const validateAadhaarNumber = matches(/^\d{12}$/);
export const validateBankAccountNumber = matches(/^\d{9,18}$/);

/**
 * Returns the digits of the input, which may contain spaces and hyphens. Undefined if they could be
 * another user's account: more than 18 digits, or several numbers. Also undefined if it contains
 * asterisks: the input hides the number, and the phone may send a key before it shows the digits
 * again.
 */
export function extractAccountNumber(text: string): string | undefined {
  // The groups of one number are shorter: "20123456789 2500" is an account number and an amount.
  if (/\*|\d{9}[\s-]+\d|\d[\s-]+\d{9}/.test(text)) return undefined;
  const [digits = '', ...others] = text.replaceAll(/[\s-]/g, '').match(/\d+/g) ?? [];
  return digits.length <= 18 && others.length === 0 ? digits : undefined;
}

/** Not anchored: accepts any text around a valid address. */
export const validateUPI = matches(/[\w.-]{3,}@[a-z]{3}/i);
export const validatePassword = matches(/^.{6,255}$/);
export const validateDate = matches(/^(0[1-9]|[12]\d|3[01])$/);
export const validateMonth = matches(/^(0?[1-9]|1[0-2])$/);
export const validateYear = matches(/^(19|20)\d{2}$/);
export const validateNameRegex = matches(/^[a-z ]+$/i);
export const validateNumberRegex = matches(/^\d+$/);
export const validateAlphaNumericRegex = matches(/^[a-z\d]+$/i);
export const validateNonSpecialCharacters = matches(/^[a-z\d]*$/i);
export const validateAlphaNumeric = matches(/^[\w-]*$/);
export const validateAlphabets = matches(/^[a-z]*$/i);

const ATOM = '[^<>()[\\]\\\\.,;:\\s@"]+';
const LOCAL_PART = `(${ATOM}(\\.${ATOM})*|".+")`;
const DOMAIN = '(\\[\\d{1,3}(\\.\\d{1,3}){3}\\]|([a-zA-Z\\d-]+\\.)+[a-zA-Z]{2,})';
export const validateEmail = matches(new RegExp(`^${LOCAL_PART}@${DOMAIN}$`));

/** An empty or blank string counts as 0. */
export const isNumeric = (entry: Entry): boolean => !Number.isNaN(Number(entry));

/** Runs the check with this name. Unknown names accept everything. */
export const validateType = (entry: Entry, check?: string): boolean =>
  check === 'validateNonSpecialCharacters' ? validateNonSpecialCharacters(entry) : true;

interface Field {
  validationType?: string;
  min?: number;
  notMandatory?: boolean;
}

/** No screen uses this: forms call the functions above. */
export function validateField(field: Field | undefined, entry: Entry): boolean {
  switch (field?.validationType) {
    case 'text':
    case 'password':
      return toText(entry).length >= (field.min || 1);
    case 'numeric':
      return isNumeric(entry);
    // These two accept an empty string, even in mandatory fields.
    case 'alphanumeric':
      return validateAlphaNumeric(entry);
    case 'alphabets':
      return validateAlphabets(entry);
    case 'email':
      return validateEmail(entry);
    case 'mobile':
      return validateMobile(entry);
    case 'email/mobile':
      return isNumeric(entry) ? validateMobile(entry) : validateEmail(entry);
    default:
      return false;
  }
}

/**
 * Returns whether the form can be submitted. Sets the empty fields to true in `errors`, but never
 * resets one to false. Ignores fields that are not in `errors`.
 */
export function validateFormSubmit<Errors extends Record<string, boolean>>(
  values: Record<string, unknown>,
  errors: Errors,
): { validForm: boolean; errors: Errors } {
  const marks: Record<string, boolean> = errors;
  let validForm = true;
  for (const [name, entry] of Object.entries(values)) {
    if (!Object.hasOwn(marks, name)) continue;
    if (!entry) marks[name] = true;
    if (marks[name]) validForm = false;
  }
  return { validForm, errors };
}
