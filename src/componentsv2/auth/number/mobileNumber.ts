const LENGTH = 10;

/**
 * The digits of a number as people type it or paste it from elsewhere, without the prefixes before a
 * whole one; nothing when they are too many.
 */
export function parseMobileNumber(text: string): string | undefined {
  const digits = text.replace('+91', '').replace(/\D/g, '');
  return digits.length > LENGTH ? /^0*(?:91)?0?(\d{10})$/.exec(digits)?.[1] : digits;
}

export const isComplete = (number: string): boolean => number.length === LENGTH;

interface ErrorText {
  title: string;
  description: string;
}

export const invalidNumber: ErrorText = {
  title: 'Recheck your number',
  description: 'Please enter valid 10 digit number',
};

/** What the user still has to do before the number can be sent. */
export function getMissingInput(number: string, termsAgreed: boolean): ErrorText | undefined {
  if (!number) {
    return {
      title: 'Phone Number is missing',
      description: 'Please enter phone number to proceed',
    };
  }
  if (!isComplete(number)) return invalidNumber;
  if (termsAgreed) return undefined;
  return {
    title: 'Confirmation required',
    description: 'Please give your age confirmation to proceed',
  };
}
