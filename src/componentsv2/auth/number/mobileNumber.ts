const LENGTH = 10;

/**
 * Removes spaces and the country code or leading zeros. Returns undefined if there are too many
 * digits.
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

/** Returns the error to show, or undefined if the number can be submitted. */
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
