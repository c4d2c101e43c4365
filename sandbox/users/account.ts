/*
 * Handles sign-up, profile editing, referral codes, preferences and the public lists built from
 * the ledger. Sign-up forms merge what they contain into the user, while the edit forms replace
 * the whole set of editable fields. Both share the same helpers for reading details and photos,
 * which check input and return values without changing the user. Team names double as referral
 * codes, so name lookups serve availability checks and referrals alike.
 */
import type { Activity } from '../../src/core/records/user';
import { body, Fields, query, refuse, requireUser } from '../http';
import type { Posting } from '../ledger';
import type { RouteGroup } from '../sandbox';
import { giveSignUpBonus, setReferrer } from '../wallet/bonuses';
import type { World } from '../world';
import { profileOf, summaryOf } from './profile';
import { checkAdult, checkEmail, checkPassword, checkTeamName } from './rules';
import type { Details, User } from './users';

/** Returns up to three available names that are similar to a taken one. */
function suggestionsFor(world: World, teamName: string): string[] {
  // Eleven characters leave room for the short additions within the limit of 15. "ThunderKings"
  // becomes "ThunderKing", which gives "ThunderKingXI" (13) and "TheThunderKing" (14), while
  // "ThunderKingIndia" (16) is dropped. Long names thus have four candidates for the three places.
  const stem = teamName.slice(0, 11);
  return [`${stem}XI`, `${stem}11`, `The${stem}`, `${stem}07`, `${stem}India`]
    .filter((name) => name.length <= 15 && !world.users.withTeamName(name))
    .slice(0, 3);
}

const editableFields = ['name', 'email', 'gender', 'dob', 'state'] as const;

/** Reads and checks the fields of the profile forms. */
function editedDetails(world: World, user: User, fields: Fields): Details {
  // Fields missing from the request stay off this object altogether, so spreading it over the old
  // details leaves those untouched.
  const edited: Details = {};
  for (const name of editableFields) {
    const text = fields.optionalText(name);
    if (text !== undefined) edited[name] = text;
  }
  if (edited.dob) checkAdult(edited.dob, world.now());
  // Sending the same address again leaves `email_verified` out of the result, so a verified
  // address stays verified. A different one has to be verified anew.
  if (edited.email && edited.email !== user.details.email) {
    checkEmail(edited.email);
    edited.email_verified = false;
  }
  return edited;
}

/** New photos are uploaded as data, built-in ones are sent as a URL. */
function editedPhoto(world: World, fields: Fields): string | undefined {
  const picture = fields.optionalText('profile_image');
  // Undefined means that the request has no photo, and callers then keep the present one.
  if (picture === undefined) return undefined;
  return /^https?:/.test(picture) ? picture : world.uploads.keep(picture);
}

/** Referral codes are team names. */
function friendOf(world: World, user: User, code: string): User {
  const friend = world.users.withTeamName(code);
  // Entering one's own team name is answered like an unknown code. This check precedes the one for
  // an earlier referral, so a mistyped code gives 404 even to a user who has used one already.
  if (!friend || friend === user) {
    return refuse(404, 'Incorrect Referral code', 'Check the code again with your friend.');
  }
  if (user.referredBy) return refuse(409, 'Referral Code Failed', 'You have used a code already.');
  return friend;
}

/**
 * Adds up gains and ignores spending, so buying rewards doesn't lower a user's rank. Changes of
 * 500, -300 and 200 give 7: the negative one counts as 0, and the sum of 700 is divided by 100.
 * Postings without `perq` count as 0.
 */
const totalGlimmoEarned = (postings: readonly Posting[]): number =>
  postings.reduce((sum, { changes: { perq = 0 } }) => sum + Math.max(0, perq), 0) / 100;

/** The latest win or joined league of each user, newest first. */
function latestActivities({ users, ledger }: World): Activity[] {
  const isJoinOrWin = ({ transaction_type: type }: Posting) =>
    type === 'Won' || type === 'JoinedContest';
  return users
    .all()
    .flatMap((user) => {
      // Searches from the end, which relies on postings being in order of time. Users with no such
      // posting drop out, because `flatMap` flattens the empty array away.
      const posting = ledger.postings(user.id).findLast(isJoinOrWin);
      return posting ? { user, posting } : [];
    })
    .sort((a, b) => b.posting.createdAt - a.posting.createdAt)
    .map(({ user, posting: { transaction_type, changes, createdAt } }) => ({
      user_name: user.teamName,
      message:
        transaction_type === 'Won' ? `won ₹${(changes.winnings ?? 0) / 100}` : 'joined a league',
      profile_photo_small: user.photo,
      level: user.level,
      updated_at: new Date(createdAt).toISOString(),
    }));
}

/** Sign-up, and reading and editing the profile. */
export const accountRoutes: RouteGroup = (app, sandbox) => {
  const auth = '/user/auth';

  /** Accepts any combination of team name, photo, password and state. */
  const addFields = (user: User, fields: Fields) => {
    const { world } = sandbox;
    const teamName = fields.optionalText('team_name');
    const password = fields.optionalText('password');
    const deviceId = fields.optionalText('deviceId');
    const code = fields.optionalText('referal_code');
    // An empty code is falsy, so it skips the lookup and the referral instead of being refused.
    const friend = code && friendOf(world, user, code);
    if (teamName) {
      checkTeamName(teamName);
      // The holder may be the user, so a form that repeats the present name passes.
      const holder = world.users.withTeamName(teamName);
      if (holder && holder !== user) refuse(409, 'Profile Creation Failed', 'This name is taken.');
    }
    if (password) checkPassword(password);
    const edited = editedDetails(world, user, fields);
    const photo = editedPhoto(world, fields);

    // From here on the user changes. The checks of code, name, password and details stand above,
    // so that a refusal by one of them doesn't leave a half-edited profile.
    user.details = { ...user.details, ...edited };
    if (photo) user.photo = photo;
    if (password) user.password = password;
    if (deviceId) sandbox.devices.signIn(deviceId, user.mobileNumber);
    if (teamName) world.users.rename(user, teamName);
    if (friend) setReferrer(user, friend);
    // Computed after the rename because it depends on the team name. Setting `profileCreated`
    // right afterwards means that the bonus below is given once, however often the forms are sent.
    const isNew = !user.profileCreated && user.teamName !== '';
    user.profileCreated ||= isNew;
    return {
      ...summaryOf(user),
      ...(photo && { profile_image: photo }),
      ...(isNew && { signup_bonus_earned: giveSignUpBonus(world, user) }),
    };
  };

  app.post(`${auth}/add-profile-fields-ps`, (request) => {
    const user = requireUser(request);
    return { ...addFields(user, body(request)), ...sandbox.world.sessions.open(user.id) };
  });

  app.post(`${auth}/profile`, (request) => {
    const user = requireUser(request);
    const fields = body(request);
    // The result is dropped on purpose: `addFields` treats the name as optional, so this call is
    // what asks for it on this route.
    fields.text('team_name');
    return { ...addFields(user, fields), ...sandbox.world.sessions.open(user.id) };
  });

  app.get(`${auth}/profile`, (request) => profileOf(sandbox.world, requireUser(request)));

  for (const [method, url] of [
    ['PUT', `${auth}/profile`],
    ['POST', `${auth}/profile-fields-update`],
  ] as const) {
    app.route({
      method,
      url,
      handler: (request) => {
        const user = requireUser(request);
        const fields = body(request);
        const edited = editedDetails(sandbox.world, user, fields);
        // Clears the fields that the request leaves out.
        for (const name of editableFields) edited[name] ??= undefined;
        // Unlike the text fields, a photo that is left out stays as it is.
        user.photo = editedPhoto(sandbox.world, fields) ?? user.photo;
        // The explicit undefined values matter here. A key that is present overwrites the old
        // value in a spread, while a missing key would let it survive.
        user.details = { ...user.details, ...edited };
        return profileOf(sandbox.world, user);
      },
    });
  }

  app.post(`${auth}/check-team-name-availability`, (request) => {
    const teamName = body(request).text('team_name');
    if (!sandbox.world.users.withTeamName(teamName)) return { message: 'Team Name Available' };
    return {
      message: 'Team Name Not Available',
      suggestions: suggestionsFor(sandbox.world, teamName),
    };
  });

  app.get(`${auth}/verify-teamname`, (request) => {
    const isTaken = sandbox.world.users.withTeamName(query(request).text('teamname'));
    return isTaken ? refuse(409, 'Name taken', 'This name is taken.') : { available: true };
  });

  app.post(`${auth}/add-referral-code`, (request) => {
    const user = requireUser(request);
    const friend = friendOf(sandbox.world, user, body(request).text('referral_code'));
    setReferrer(user, friend);
    return { message: `${friend.teamName} says thank you.` };
  });

  /** The user came from a shared post, and no longer has to enter the friend's code. */
  app.post('/influence-event/add-influence-event', (request) => {
    const user = requireUser(request);
    const { users, startsAt } = sandbox.world;
    const friend = users.withTeamName(body(request).text('referral_id'));
    // Demands that the user joined no earlier than the start of the world and has no referrer yet.
    // Unlike `add-referral-code`, this route doesn't refuse when a condition fails: it skips the
    // referral and gives the same empty answer.
    const isNew = user.joinedAt >= startsAt && !user.referredBy;
    if (friend && friend !== user && isNew) setReferrer(user, friend);
    return {};
  });

  app.post(`${auth}/add-acquisition-source`, (request) => {
    requireUser(request);
    return { acquisition_source: body(request).text('acquisition_source') };
  });

  app.post(`${auth}/update-preferences`, (request) => {
    const user = requireUser(request);
    const fields = body(request);
    const theme = fields.text('theme');
    if (!['dark', 'light', 'auto'].includes(theme)) {
      return refuse(400, 'Unknown theme', 'Choose dark, light or auto.');
    }
    // The preferences are a nested object, so they get their own reader.
    const requested = new Fields(fields.raw('preferences'));
    user.details.theme = theme;
    // Replaces the three settings together rather than merging them. `tell` reads the first two: a
    // value of exactly false holds back the push message, while the entry in the notification list
    // is still made.
    user.details.preferences = {
      rivalRequests: requested.flag('rivalRequests'),
      leagueInvites: requested.flag('leagueInvites'),
      chat: requested.flag('chat'),
    };
    return {};
  });

  app.post(`${auth}/contactus`, (request) => {
    const fields = body(request);
    checkEmail(fields.text('email'));
    fields.text('reason');
    fields.text('message');
    return {};
  });

  /** Shown before signing in. */
  app.get(`${auth}/recent-activities`, () => latestActivities(sandbox.world).slice(0, 20));

  app.get(`${auth}/getPerqLeaderboard`, (request) => {
    requireUser(request);
    const { users, ledger } = sandbox.world;
    // Users who have earned nothing are removed before sorting, so the list can be shorter than 50
    // or empty.
    const leaderboardData = users
      .all()
      .map(({ id, teamName, photo, level }) => ({
        id,
        user_id: id,
        name: teamName,
        team_name: teamName,
        profile_photo: photo,
        profile_photo_small: photo,
        level,
        perq: totalGlimmoEarned(ledger.postings(id)),
      }))
      .filter(({ perq }) => perq > 0)
      .sort((a, b) => b.perq - a.perq)
      .slice(0, 50);
    return { leaderboardData };
  });
};
