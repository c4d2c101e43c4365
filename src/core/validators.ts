/** What a form hands over: a text, or a number that is tested as its decimal text. */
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
 * The account number in what was typed or pasted, which may hold blanks. None where there are more digits
 * than any account has: a number that is cut short belongs to somebody else. None either in the stars that
 * hide it: a phone may take a key before it shows the digits again.
 */
export function extractAccountNumber(text: string): string | undefined {
  if (text.includes('*')) return undefined;
  const digits = text.replaceAll(/\D/g, '');
  return digits.length <= 18 ? digits : undefined;
}

/** Not anchored: whatever stands before and after a valid address passes. */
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

/** An empty or blank text counts as zero. */
export const isNumeric = (entry: Entry): boolean => !Number.isNaN(Number(entry));

/** The check that a text input names; an unknown name lets everything pass. */
export const validateType = (entry: Entry, check?: string): boolean =>
  check === 'validateNonSpecialCharacters' ? validateNonSpecialCharacters(entry) : true;

interface Field {
  validationType?: string;
  min?: number;
  notMandatory?: boolean;
}

export function validateField(field: Field | undefined, entry: Entry): boolean {
  switch (field?.validationType) {
    case 'text':
    case 'password':
      return toText(entry).length >= (field.min || 1);
    case 'numeric':
      return isNumeric(entry);
    // An empty text passes these two, mandatory or not.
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
 * Whether a form may be sent. Marks the empty fields in `errors`, which is the form's own record; a
 * mark is never taken back, and fields that `errors` does not know are not looked at.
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
