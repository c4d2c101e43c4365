/*
 * Connects HTTP requests to the goals, check-ins, levels, notifications and ledger in
 * `sandbox.world`. Each handler calls `requireUser` before it touches a user's data, and the
 * world's objects or the functions of `./profile` then do the work. Marking notifications as read
 * is the exception: the handler itself changes the stored notices.
 */
import type { DailyCheckinGameData, RewardEntry } from '../../src/core/records/social';
import { body, path, query, refuse, requireUser } from '../http';
import type { RouteGroup } from '../sandbox';
import { requireNamedUser } from './people';
import { bonusesOf, ownProfile, ownStats, rivalProfile } from './profile';

/** Profiles, tasks, missions, rewards and notifications. */
export const profileRoutes: RouteGroup = (app, sandbox) => {
  const social = '/user/social';

  app.get(`${social}/profile`, (request) => ownProfile(sandbox.world, requireUser(request)));

  app.get(`${social}/profile/:id`, (request) => {
    const user = requireUser(request);
    // Must come before `requireNamedUser`, which refuses users who haven't completed the sign-up.
    // This way they can still open their own profile by id.
    if (path(request).id('id') === user.id) return ownProfile(sandbox.world, user);
    return rivalProfile(sandbox.world, user, requireNamedUser(request, path(request), 'id'));
  });

  app.get('/user/auth/user-stats', (request) => ownStats(sandbox.world, requireUser(request)));

  /** The code of the friend who invited the user. Always empty here. */
  app.get(`${social}/referral`, (request) => {
    requireUser(request);
    return { referral_code: '' };
  });

  app.post(`${social}/claimxp`, (request) => {
    const user = requireUser(request);
    return { xp: sandbox.world.social.goals.claimTask(user, body(request).id('task_id')) };
  });

  /** The bonus of the next level, lucky cards, and earlier bonuses. */
  app.get(`${social}/rewards`, (request): RewardEntry[] => {
    // Bonuses described as 'Lucky Card' are left out, as the cards themselves are already in the
    // list.
    const user = requireUser(request);
    const { social: { levels }, luckyCards } = sandbox.world; // prettier-ignore
    return [
      levels.next(user),
      ...luckyCards.of(user.id).map((card) => ({ ...card, type: 'lucky_card' as const })),
      ...bonusesOf(sandbox.world, user)
        .filter(({ description }) => description !== 'Lucky Card')
        .map((bonus) => ({ ...bonus, type: 'reward' as const })),
    ];
  });

  app.get(`${social}/game-data`, (request): DailyCheckinGameData =>
    sandbox.world.social.checkins.stateOf(requireUser(request)),
  );

  app.post(`${social}/daily-checkin-game`, (request) => {
    const user = requireUser(request);
    const fields = body(request);
    return sandbox.world.social.checkins.play(user, fields.number('score'), fields.flag('repeat'));
  });

  // The answer is a list, though it holds just the one season.
  app.get('/user/season/season-missions', (request) => [
    sandbox.world.social.goals.seasonOf(requireUser(request)),
  ]);

  app.post('/user/season/claim', (request) =>
    sandbox.world.social.goals.claimMission(requireUser(request), query(request).id('mission_id')),
  );

  app.get(`${social}/notification`, (request) =>
    sandbox.world.social.notifications.of(requireUser(request)),
  );

  /** Marks one notification or all of them as read. */
  app.post(`${social}/notification`, (request) => {
    const notices = sandbox.world.social.notifications.of(requireUser(request));
    const fields = body(request);
    const all = fields.flag('all');
    // `id` is read only while filtering, so a request with `all` needs none.
    const read = all ? notices : notices.filter(({ id }) => id === fields.id('id'));
    // With `all`, an empty list is a success, while a single id that matches nothing gives 404.
    if (read.length === 0 && !all) refuse(404, 'Notification', 'There is no such notification.');
    // `of` returns the stored objects, so setting the flag here is enough. Marking copies would
    // leave later answers unchanged.
    for (const notice of read) notice.read = true;
    return {};
  });
};
