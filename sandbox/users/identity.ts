/*
 * Moves a user's email address, PAN, address proof and bank account through verification. Results
 * live in `user.details`, mostly as status fields that go from "Hold" to an outcome set by the
 * world's `proofs` setting. Some steps answer at once, while others book a review on the world's
 * agenda that runs a few seconds later. One-time codes link the request that sends them to the
 * request that confirms them, so those routes must be called in that order.
 */
import { body, Fields, query, refuse, requireUser } from '../http';
import type { RouteGroup, Sandbox } from '../sandbox';
import { branchOf } from '../wallet/banks';
import { sendCode } from './codes';
import { profileOf } from './profile';
import { checkAdult, checkEmail, isAdult } from './rules';
import type { Details, User } from './users';

/** States where playing for money is forbidden, as abbreviations and names. */
export const restrictedStates =
  'AP,AS,NL,OD,OR,SK,TL,TG,ANDHRA PRADESH,ASSAM,NAGALAND,ODISHA,SIKKIM,TELANGANA'.split(',');

/** In ms. */
const reviewTime = 5_000;

/** True if another user has verified this number. */
const isTaken = (
  { world }: Sandbox,
  user: User,
  field: 'pan_number' | 'aadhar_number',
  number: string,
): boolean => world.users.all().some((other) => other !== user && other.details[field] === number);

/** The number that is read from the user's card. */
export const aadhaarNumberOf = ({ id }: User): string => `5${String(id).padStart(11, '0')}`;

/**
 * Returns the profile fields after checking an Aadhaar. State and birth date come from the card if
 * the profile has none.
 */
export function checkAadhaar(sandbox: Sandbox, user: User, number: string): Details {
  // Works out the fields without changing the user. Callers decide whether to merge them, and
  // `upload-aadhaar-ocr` discards them on failure.
  const { proofs } = sandbox.world.settings;
  const state = user.details.state || 'KA';
  const dob = user.details.dob || '1994-08-12';
  const isRestricted = restrictedStates.includes(state);
  const isLinked = isTaken(sandbox, user, 'aadhar_number', number);
  const isOlderThan18 = isAdult(dob, sandbox.world.now());
  // Any of the three obstacles overrides the `proofs` setting. An adult with state "AS" and an
  // unused number gets "Hold" even if `proofs` is "Verified", and the comments then carry
  // `userIsInRestrictedState: true` with `isOlderThan18: true`. In other cases the comments are
  // undefined, which clears older ones when merged.
  const status = isRestricted || isLinked || !isOlderThan18 ? 'Hold' : proofs;
  return {
    state,
    dob,
    aadhar_status: status,
    aadhar_number: number,
    aadhar_comments:
      status === 'Hold'
        ? JSON.stringify({
            userIsInRestrictedState: isRestricted,
            isOlderThan18,
            userAlreadyExistsWithTheAadhar: isLinked,
          })
        : undefined,
  };
}

/** Verifies email address, PAN, bank account and Aadhaar. */
export const identityRoutes: RouteGroup = (app, sandbox) => {
  const auth = '/user/auth';
  const withdrawal = '/user/withdrawal';

  const sendMail = (user: User, email: string) => {
    checkEmail(email);
    // The code is filed under the address, and `verify-email-otp` looks it up by the address in
    // the profile. Storing the address below is therefore what makes the code findable. Asking
    // again replaces the code and restores its three attempts.
    const code = sandbox.world.codes.issue(email);
    user.details = { ...user.details, email, email_verified: false };
    sandbox.log(`Code for ${email}: ${code}`);
    return {};
  };
  app.post(`${auth}/send-email-otp`, (request) =>
    sendMail(requireUser(request), body(request).text('email_id')),
  );
  app.post(`${auth}/resend-email`, (request) =>
    sendMail(requireUser(request), body(request).text('email_id')),
  );

  app.post(`${auth}/verify-email-otp`, (request) => {
    const { details } = requireUser(request);
    const { codes } = sandbox.world;
    const verdict = codes.check(details.email ?? '', body(request).text('code'));
    if (!verdict.isRight) return refuse(400, 'OTP Failed', 'This code is wrong or too old.');
    // `check` leaves a correct code valid, so it has to be removed here to work just once.
    codes.useUp(details.email ?? '');
    details.email_verified = true;
    return {};
  });

  /** Returns the same details for every photo. */
  app.post(`${auth}/extract-pan-details`, (request) => {
    const user = requireUser(request);
    sandbox.world.uploads.keep(body(request).text('pan_photo'));
    // Derived from the id, so a user gets the same number each time. Id 27 gives the letter at
    // index 7, "H", and the digits "0027": "ZVNPH0027Q". This has the five letters, four digits
    // and letter that `addPan` demands.
    return {
      panNumber: `ZVNP${'ABCDEFGHJK'[user.id % 10]}${String(user.id % 10_000).padStart(4, '0')}Q`,
      fullName: (user.details.name ?? user.teamName).toUpperCase(),
      dateOfBirth: '12/08/1994',
    };
  });

  const addPan = (user: User, fields: Fields) => {
    // Upper case comes first, so that small letters pass the pattern and `isTaken` compares
    // numbers in one spelling.
    const number = fields.text('pan_number').toUpperCase();
    const name = fields.text('pan_name');
    const birthDate = fields.text('dob');
    if (!/^[A-Z]{5}\d{4}[A-Z]$/.test(number)) {
      return refuse(400, 'Unable to add PAN details', 'Enter a valid 10 digit PAN card number.');
    }
    checkAdult(birthDate, sandbox.world.now());
    if (isTaken(sandbox, user, 'pan_number', number)) {
      return refuse(409, 'Unable to add PAN details', 'This PAN belongs to another account.');
    }
    const photo = fields.optionalText('pan_photo');
    const picture = photo && sandbox.world.uploads.keep(photo);
    // Reached after format, age and ownership have been checked. Submitting a PAN again also
    // resets an earlier status, so it needs a new review.
    user.details = {
      ...user.details,
      // Not reviewed until `verify-account-details`.
      pan_status: '',
      pan_number: number,
      pan_name: name,
      pan_dob: new Date(birthDate).toISOString().slice(0, 10),
      pan_picture: picture,
      pan_description: '',
    };
    return profileOf(sandbox.world, user);
  };
  for (const [method, url] of [
    ['POST', `${auth}/pan-details-new`],
    ['POST', `${auth}/pan-details`],
    ['PUT', `${auth}/pan-details`],
  ] as const) {
    app.route({ method, url, handler: (request) => addPan(requireUser(request), body(request)) });
  }

  /** Reviewed by hand, so the status is "Hold" first. */
  app.post(`${auth}/address-details-upload`, (request) => {
    const user = requireUser(request);
    const fields = body(request);
    const front = fields.text('address_photo_front');
    const back = fields.text('address_photo_back');
    const state = fields.optionalText('state') ?? user.details.state;
    // A text that ends in a dot and three or four word characters, such as "front.jpg", is taken
    // as a photo that is already stored. Anything else is treated as new picture data.
    const [frontUrl, backUrl] = [front, back].map((photo) =>
      /\.\w{3,4}$/.test(photo) ? photo : sandbox.world.uploads.keep(photo),
    );
    user.details = {
      ...user.details,
      state,
      aadhar_status: 'Hold',
      aadhar_number: fields.optionalText('aadhar_number'),
      address_photo_front: frontUrl,
      address_photo_back: backUrl,
    };
    const { world } = sandbox;
    world.agenda.add(world.now() + reviewTime, () => {
      // Reads the details when the review runs, not when it is booked. Edits made in between
      // survive, and if another number has been sent meanwhile, that one is checked.
      const number = user.details.aadhar_number ?? '';
      user.details = { ...user.details, ...checkAadhaar(sandbox, user, number) };
    });
    return {};
  });

  app.post(`${auth}/upload-aadhaar-ocr`, (request) => {
    const user = requireUser(request);
    const picture = body(request).optionalText('document');
    if (!picture) return refuse(400, 'Aadhar Validation Failed', 'aadhaar image is required');
    sandbox.world.uploads.keep(picture);
    // The number doesn't depend on the picture. For user 42 it is 5 followed by "00000000042",
    // which makes 12 digits.
    const checked = checkAadhaar(sandbox, user, aadhaarNumberOf(user));
    // Anything but "Verified" is refused before the merge, so a failed attempt leaves the profile
    // as it was.
    if (checked.aadhar_status !== 'Verified') {
      return refuse(400, 'Aadhar Validation Failed', 'Your Aadhaar could not be verified.');
    }
    user.details = { ...user.details, ...checked };
    return { aadhar_number: checked.aadhar_number };
  });

  app.get(`${auth}/request-idfy-verification`, (request) => {
    // The signed id tells which user the visit belongs to. The token consists of base64url
    // characters and a dot, so it fits into the query without escaping.
    const visit = sandbox.world.tokenSigner.sign({ aadhaarOf: requireUser(request).id });
    return { redirect_url: `${sandbox.world.url}/pages/digilocker?visit=${visit}` };
  });

  app.get(`${withdrawal}/send-aadhaar-otp`, (request) => {
    const user = requireUser(request);
    const number = query(request).text('aadhaar_number');
    if (!/^\d{12}$/.test(number)) {
      return refuse(400, 'Invalid number', 'Please enter your 12 digit Aadhaar Number');
    }
    sendCode(sandbox, user.mobileNumber, 6);
    // The number travels inside the signed reference, so nothing about it has to be stored until
    // the code comes back.
    return { ref_id: sandbox.world.tokenSigner.sign({ aadhaar: number }) };
  });

  app.post(`${withdrawal}/verify-aadhaar-otp`, (request) => {
    const user = requireUser(request);
    const fields = body(request);
    const reference = new Fields(sandbox.world.tokenSigner.verify(fields.text('ref_id')));
    const { codes } = sandbox.world;
    if (!codes.check(user.mobileNumber, fields.text('otp')).isRight) {
      return refuse(400, 'Wrong OTP entered', 'Please check your OTP and try again');
    }
    // State and age are checked before the code is used up, so a refusal here leaves the code
    // valid for another try within its lifetime. A profile without a state or birth date passes,
    // and `checkAadhaar` then fills in the card's values.
    if (restrictedStates.includes(user.details.state ?? '')) {
      return refuse(400, 'Restricted state', 'You may not play for money in your state.', {
        state_restriction: true,
      });
    }
    const { dob } = user.details;
    if (dob && !isAdult(dob, sandbox.world.now())) {
      return refuse(400, 'Under age', 'You must be 18 or older.', { age_restriction: true });
    }
    const checked = checkAadhaar(sandbox, user, reference.text('aadhaar'));
    codes.useUp(user.mobileNumber);
    user.details = { ...user.details, ...checked };
    return { message: 'Aadhaar verified successfully.' };
  });

  app.get(`${withdrawal}/ifsc`, (request) => {
    const branch = branchOf(query(request).text('ifsc'));
    // An unknown code is not an error here: the answer has an empty message and no `bankState`.
    if (!branch) return { message: '' };
    return { message: `${branch.bank}, ${branch.city}`, bankState: branch.state };
  });

  const addBank = (user: User, fields: Fields) => {
    const ifsc = fields.text('ifsc');
    const name = fields.text('name');
    const account = fields.text('bankAccount');
    if (!branchOf(ifsc) || !/^\d{6,18}$/.test(account)) {
      return refuse(
        400,
        'Unable to add your bank details',
        'Check the account number and the IFSC.',
      );
    }
    // The account number goes to `payouts` and is not copied into the details below, which keep
    // just the name, IFSC and state.
    sandbox.world.payouts.link(user, 'bank', account, ifsc);
    user.details = {
      ...user.details,
      beneficiary_added: true,
      beneficiary_status: 'Hold',
      beneficiary_description: '',
      bank_details: { name, ifsc, state: fields.optionalText('state') },
    };
    return {};
  };
  for (const [method, url] of [
    ['POST', `${withdrawal}/addbeneficiary-new`],
    ['POST', `${withdrawal}/addbeneficiary`],
    ['PUT', `${withdrawal}/addbeneficiary`],
  ] as const) {
    app.route({ method, url, handler: (request) => addBank(requireUser(request), body(request)) });
  }

  /** Submits PAN and bank account for review. The Play Store build has no bank account. */
  app.post(`${withdrawal}/verify-account-details`, (request) => {
    const user = requireUser(request);
    const { world } = sandbox;
    const hasBank = user.details.beneficiary_added;
    if (!hasBank && !body(request).flag('is_playstore_build')) {
      return refuse(400, 'Unable to Submit details for Verification', 'Add a bank account first.');
    }
    // Bank account and PAN are submitted independently, and whichever is already "Verified" is
    // skipped. Calling this again therefore doesn't put a verified proof back on "Hold".
    if (hasBank && user.details.beneficiary_status !== 'Verified') world.payouts.check(user);
    if (user.details.pan_number && user.details.pan_status !== 'Verified') {
      user.details.pan_status = 'Hold';
      world.agenda.add(world.now() + reviewTime, () => {
        // Looked up when the review runs, so a change of the setting during the wait decides the
        // outcome. A description is set for "Rejected" and emptied otherwise.
        const { proofs } = world.settings;
        const pan_description = proofs === 'Rejected' ? 'The picture is not readable.' : '';
        user.details = { ...user.details, pan_status: proofs, pan_description };
      });
    }
    return {};
  });
};
