import type { UserData } from './records/user';

/** What kept an Aadhaar from being accepted, for the user and for statistics. */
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

/** How the visit to the page ended, by the profile that was read after it; null for a success. */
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

/** Why the user's Aadhaar was refused for good. Undefined if another attempt can succeed. */
export function getAadhaarRefusal(user: UserData): AadhaarFailure | undefined {
  const comments = user.aadhar_status === 'Hold' ? parseComments(user.aadhar_comments) : null;
  // Comments without the flag say nothing about the age.
  if (!(comments?.isOlderThan18 ?? true)) return tooYoung;
  return comments?.userAlreadyExistsWithTheAadhar ? usedByOther : undefined;
}
