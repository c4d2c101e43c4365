import type { UserData } from './records/user';

/** Why an Aadhaar was not accepted. `reason` is for analytics only. */
export interface AadhaarFailure {
  title: string;
  description: string;
  reason: string;
}

interface HoldComments {
  userIsInRestrictedState?: boolean;
  isOlderThan18?: boolean;
  userAlreadyExistsWithTheAadhar?: boolean;
}

function parseComments(text: string | undefined): HoldComments | null {
  try {
    return (JSON.parse(text ?? '') as HoldComments | null) ?? {};
  } catch {
    return null;
  }
}

const createFailure = (
  title: string,
  description: string,
  reason = description,
): AadhaarFailure => ({
  title,
  description,
  reason,
});

const tooYoung = createFailure(
  'Aadhaar verification failed',
  'You are restricted to play as you are below 18 years age',
);
const usedByOther = createFailure(
  'Aadhaar verification failed',
  'Aadhaar number is linked with another Zorvani account. Not you? Contact us now.',
);

export const notVerified = createFailure(
  'Aadhaar Verification failed',
  'Please verify your Aadhaar to join paid leagues and deposit money.',
  'Aadhaar Rejected',
);

/** Reads the result of the verification from the user's reloaded profile. Null means success. */
export function getAadhaarFailure(user: UserData = {}): AadhaarFailure | null {
  if (user.aadhar_status === 'Verified') return null;
  if (user.aadhar_status !== 'Hold') return notVerified;

  const comments = parseComments(user.aadhar_comments);
  if (comments?.userIsInRestrictedState) {
    return createFailure(
      'You are from a restricted state',
      "As per your state government's law you are not allowed to play in Zorvani.",
    );
  }
  if (comments && !comments.isOlderThan18) return tooYoung;
  if (comments?.userAlreadyExistsWithTheAadhar) return usedByOther;
  return createFailure(
    'Aadhaar Verification failed',
    'Something went wrong. Please try again',
    'Aahaar verification on hold',
  );
}

/** Returns why the Aadhaar was refused for good. Undefined if another attempt can succeed. */
export function getAadhaarRefusal(user: UserData): AadhaarFailure | undefined {
  const comments = user.aadhar_status === 'Hold' ? parseComments(user.aadhar_comments) : null;
  // Without the flag, the age is unknown.
  if (!(comments?.isOlderThan18 ?? true)) return tooYoung;
  return comments?.userAlreadyExistsWithTheAadhar ? usedByOther : undefined;
}
