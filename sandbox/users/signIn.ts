/*
 * Registers the routes that turn a phone number into a session, by OTP, password or a signed
 * caller-id profile, and those that maintain passwords, tokens and devices. A sign-in looks up the
 * user, checks the standing, checks the proof and answers with a summary and a new pair of tokens.
 * Unknown numbers become accounts only after a correct code or a verified profile. A refusal ends
 * the request at once, so the order of the checks decides which message the user sees and what has
 * changed by then.
 */
import { body, refuse, requireUser } from '../http';
import type { RouteGroup, Sandbox } from '../sandbox';
import { sendCode } from './codes';
import { summaryOf } from './profile';
import { checkMobileNumber, checkPassword } from './rules';
import type { User } from './users';

/**
 * Used only for numbers without an account: existing users can still sign in while sign-ups are
 * stopped.
 */
const refuseSignUp = (): never =>
  refuse(403, 'We are taking a break', 'break', { signup_service_stopped: true });

/**
 * Active users pass. The flags in the responses tell the two refused states apart.
 */
function checkStanding(user: User): void {
  if (user.standing === 'blocked') {
    refuse(403, 'Account Blocked', 'This account has been blocked.', { is_user_blocked: true });
  }
  if (user.standing === 'deactivated') {
    refuse(403, 'Account Deactivated', 'This account has been deactivated.', {
      is_deactivated: true,
    });
  }
}

/**
 * Opening a session doesn't end earlier ones, so a user can be signed in on several devices.
 */
const sessionResponse = (sandbox: Sandbox, user: User) => ({
  ...summaryOf(user),
  ...sandbox.world.sessions.open(user.id),
});

/**
 * Returns only if the code is right. It doesn't use the code up: that is left to the caller,
 * because `validate-otp` must leave it usable.
 */
function checkCode(sandbox: Sandbox, mobileNumber: string, code: string): void {
  const verdict = sandbox.world.codes.check(mobileNumber, code);
  if (verdict.isRight) return;
  const message = verdict.attemptsLeft
    ? `This code is wrong. You have ${verdict.attemptsLeft} more tries.`
    : 'This code is no longer valid. Please ask for a new one.';
  refuse(400, 'OTP Verification Failed', message);
}

export const signInRoutes: RouteGroup = (app, sandbox) => {
  const auth = '/user/auth';

  app.post(`${auth}/check_mobile_exists`, (request) => {
    const fields = body(request);
    const mobileNumber = fields.text('mobile_number');
    const deviceId = fields.optionalText('deviceId');
    checkMobileNumber(mobileNumber);
    if (deviceId && sandbox.world.restrictedDevices.has(deviceId)) {
      return refuse(403, 'Multiple accounts', 'Log in with the last used account of this device.', {
        restricted: true,
      });
    }
    const user = sandbox.world.users.withNumber(mobileNumber);
    if (user) checkStanding(user);
    else if (sandbox.world.settings.signUpStopped) return refuseSignUp();
    // Stands after the refusals, so a blocked account or a stopped sign-up is not recorded for the
    // device. A new number is recorded before its account exists.
    if (deviceId) sandbox.devices.signIn(deviceId, mobileNumber);
    if (user) return summaryOf(user);
    // No account is created yet. That happens in `verify-otp`, once the code has proved the
    // number.
    return { mobile_number: mobileNumber, phone_verified: false, profile_created: false };
  });

  app.post(`${auth}/send-otp-new`, (request) => {
    const mobileNumber = body(request).text('mobile_number');
    checkMobileNumber(mobileNumber);
    sendCode(sandbox, mobileNumber);
    return { title: 'OTP sent', message: `We have sent a code to ${mobileNumber}.` };
  });

  app.post(`${auth}/verify-otp`, (request) => {
    const fields = body(request);
    const mobileNumber = fields.text('mobile_number');
    const code = fields.text('otp');
    checkMobileNumber(mobileNumber);
    const { users, codes, settings } = sandbox.world;
    const existingUser = users.withNumber(mobileNumber);
    if (existingUser) checkStanding(existingUser);
    else if (settings.signUpStopped) return refuseSignUp();
    checkCode(sandbox, mobileNumber, code);
    // Reached only with a right code, so a mistyped one doesn't use up the real code.
    codes.useUp(mobileNumber);
    // A new account has no team name and an unfinished profile, which the summary reports as null
    // and false.
    return sessionResponse(sandbox, existingUser ?? users.add(mobileNumber));
  });

  /** Checks the OTP before the user enters a new password. `reset-password` needs the same one. */
  app.post(`${auth}/validate-otp`, (request) => {
    const fields = body(request);
    const mobileNumber = fields.text('mobile_number');
    checkCode(sandbox, mobileNumber, fields.text('otp'));
    // False means that the code is right but nobody has an account with this number.
    return { phone_verified: sandbox.world.users.withNumber(mobileNumber) !== undefined };
  });

  app.post(`${auth}/reset-password`, (request) => {
    const fields = body(request);
    const mobileNumber = fields.text('mobile_number');
    const password = fields.text('password');
    // The password, the account and its standing are checked before the code, so a refusal for one
    // of them leaves the code untouched.
    checkPassword(password);
    const user = sandbox.world.users.withNumber(mobileNumber);
    if (!user) return refuse(404, 'Reset Password Failed', 'Nobody plays with this number.');
    checkStanding(user);
    checkCode(sandbox, mobileNumber, fields.text('otp'));
    sandbox.world.codes.useUp(mobileNumber);
    user.password = password;
    return {
      ...sessionResponse(sandbox, user),
      message: 'You can log in with your new password now.',
    };
  });

  app.post(`${auth}/login-password`, (request) => {
    const fields = body(request);
    const password = fields.text('password');
    const user = sandbox.world.users.withNumber(fields.text('mobile_number'));
    if (user) checkStanding(user);
    // An unknown number, an account without a password and a wrong password get the same answer.
    // The first condition is needed for OTP-only accounts: their stored password is empty and
    // would equal an empty entry.
    if (!user?.password || user.password !== password) {
      return refuse(400, 'Unable to login', 'The number or the password is wrong.');
    }
    return sessionResponse(sandbox, user);
  });

  /** Signs in with a phone number that the caller-id app has signed. */
  app.post(`${auth}/truecaller-signin`, (request) => {
    const fields = body(request);
    const { tokenSigner, users, settings } = sandbox.world;
    // The signer expects a single text, so the two fields are joined with a dot.
    const proof = tokenSigner.verify(`${fields.text('payload')}.${fields.text('signature')}`);
    // The null test is needed because `typeof null` is 'object' and `in` throws on null. Session
    // tokens come from the same signer but have no `phoneNumber`, so they are refused here.
    if (typeof proof !== 'object' || proof === null || !('phoneNumber' in proof)) {
      return refuse(400, 'Truecaller Verification Failed', 'The profile could not be verified.');
    }
    // Users are looked up by string, and a number would never match a key.
    const mobileNumber = String(proof.phoneNumber);
    const existingUser = users.withNumber(mobileNumber);
    if (existingUser) checkStanding(existingUser);
    else if (settings.signUpStopped) return refuseSignUp();
    return sessionResponse(sandbox, existingUser ?? users.add(mobileNumber));
  });

  app.post(`${auth}/refresh-token`, (request) => {
    // Only the access token is renewed. The refresh token keeps its original time of issue, so the
    // user has to sign in again 90 days after that. An expired or ended session, or a user who is
    // no longer active, gives null and so a 401.
    const accesstoken = sandbox.world.sessions.refresh(body(request).text('refreshtoken'));
    return accesstoken ? { accesstoken } : refuse(401, 'Signed out', 'Please log in again.');
  });

  app.post(`${auth}/add-password-ps`, (request) => {
    const user = requireUser(request);
    const password = body(request).text('password');
    checkPassword(password);
    // Sets a first password only. Replacing one goes through `change-password`, which asks for the
    // old one, or `reset-password`, which asks for a code.
    if (user.password) return refuse(409, 'Password Add Failed', 'You have a password already.');
    user.password = password;
    return {};
  });

  app.post(`${auth}/change-password`, (request) => {
    const user = requireUser(request);
    const fields = body(request);
    const next = fields.text('new_password');
    checkPassword(next);
    if (fields.text('old_password') !== user.password) {
      return refuse(400, 'Password Change Failed', 'Your old password is wrong.');
    }
    user.password = next;
    return {};
  });

  app.post(`${auth}/fcm/add-mobile-token`, (request) => {
    const { mobileNumber } = requireUser(request);
    const deviceId = body(request).optionalText('deviceId');
    // The number comes from the signed-in user, not from the request body.
    if (deviceId) sandbox.devices.signIn(deviceId, mobileNumber);
    return {};
  });

  // In browsers, the device id is the push token.
  app.put(`${auth}/fcm/remove-mobile-token`, (request) => {
    const token = body(request).optionalText('token');
    if (token) sandbox.devices.signOut(token);
    return {};
  });

  // These two accept the app's reports and store nothing.
  app.post(`${auth}/user-app-version`, () => ({}));
  app.post('/user/update-user-source', () => ({}));
};
