const LENGTH = 10;

/** A number of the phone's own list, without the prefixes and the spacing it is written with. */
export const numberOfHint = (credential: string): string =>
  credential.replace('+91', '').replace(/[\s-]/g, '').replace(/^0/, '').replace(/[()]/g, '');

/** The digits of what was typed or pasted; nothing when they are too many. */
export function typedNumber(text: string): string | undefined {
  const digits = text.replace('+91', '').replace(/\D/g, '');
  return digits.length > LENGTH ? undefined : digits;
}

export const isComplete = (number: string): boolean => number.length === LENGTH;

export interface Request {
  title: string;
  description: string;
}

export const recheckNumber: Request = {
  title: 'Recheck your number',
  description: 'Please enter valid 10 digit number',
};

/** What the user still has to do before the number can be sent. */
export function missingFor(number: string, termsAgreed: boolean): Request | undefined {
  if (!number) {
    return {
      title: 'Phone Number is missing',
      description: 'Please enter phone number to proceed',
    };
  }
  if (!isComplete(number)) return recheckNumber;
  if (termsAgreed) return undefined;
  return {
    title: 'Confirmation required',
    description: 'Please give your age confirmation to proceed',
  };
}
