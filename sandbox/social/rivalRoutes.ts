/*
 * Lets a user find others, ask them to be rivals, answer such requests and compare results. The
 * handlers check the user and the fields, then leave the rules about requests to `Rivals`, which
 * refuses what isn't allowed. Notifications are sent only after such a change has succeeded. Lists
 * are built from `User` objects by `toRivalEntry`, and filtering and sorting come before paging,
 * so a page is cut from the final order.
 */
import type {
  ContactUser,
  FriendRequestRecord,
  PhoneContact,
  RivalLeaderboard,
  RivalListEntry,
} from '../../src/core/records/social';
import { body, Fields, query, refuse, requireUser } from '../http';
import type { RouteGroup } from '../sandbox';
import { lastWeekStats } from './lastWeekStats';
import { notifyUser } from './notifyUser';
import { hasNameLike, isActiveUser, requireNamedUser, toRivalEntry } from './people';

const newUsersShown = 20;
const searchPageSize = 50;

/** Finding and adding rivals. */
export const rivalRoutes: RouteGroup = (app, sandbox) => {
  const social = '/user/social';
  // Read at each request rather than once at registration, so the handlers follow `sandbox.world`
  // if it is replaced.
  const rivals = () => sandbox.world.social.rivals;

  app.get(`${social}/friendrequest`, (request): FriendRequestRecord[] =>
    rivals()
      .requestsTo(requireUser(request))
      .map(({ from, updatedAt }) => ({
        user_id: from.id,
        team_name: from.teamName,
        profile_photo_small: from.photo,
        level: from.level,
        updatedAt: new Date(updatedAt).toISOString(),
      })),
  );

  app.post(`${social}/friendrequest`, (request) => {
    const user = requireUser(request);
    const other = requireNamedUser(request, body(request), 'id');
    // Refuses before anything is sent, for example when the two are rivals already, so a failed
    // request notifies nobody.
    rivals().sendRequest(user, other);
    notifyUser(
      sandbox,
      other,
      {
        category: 'friend_request',
        title: 'Rival request',
        body: `${user.teamName} wants to be your rival!`,
        largeIcon: user.photo,
        screenData: screenData(request.body, user.id),
      },
      'rivalRequests',
    );
    return { title: 'Rival request sent', message: `${other.teamName} will hear of it.` };
  });

  app.put(`${social}/friendrequest`, (request) => {
    const user = requireUser(request);
    const other = requireNamedUser(request, body(request), 'id');
    const status = body(request).text('status');
    if (status !== 'Accepted' && status !== 'Rejected') {
      return refuse(400, 'Rival request', 'Accept the request or reject it.');
    }
    rivals().answerRequest(user, other, status);
    // The sender is told only of an acceptance. A rejection changes the relation without a
    // notification.
    if (status === 'Accepted') {
      notifyUser(
        sandbox,
        other,
        {
          category: 'accept_friend',
          title: 'New rival',
          body: `${user.teamName} has accepted your request.`,
          largeIcon: user.photo,
          screenData: screenData(request.body, user.id),
        },
        'rivalRequests',
      );
    }
    return { status };
  });

  app.post(`${social}/friendrequest/unfriend`, (request) => {
    const user = requireUser(request);
    rivals().removeRival(user, requireNamedUser(request, body(request), 'id'));
    return {};
  });

  /** Lists a user's rivals. With `newusers`, it also lists users who have just signed up. */
  app.get(`${social}/friends`, (request) => {
    const user = requireUser(request);
    const { world } = sandbox;
    const fields = query(request);
    const entry = (other: typeof user) => toRivalEntry(world, other);
    // This variant answers with an object of two lists and ignores search, sort and paging, while
    // the other one returns a plain array.
    if (fields.flag('newusers')) {
      // Anyone with a relation to the user is left out, even if it is pending or was rejected.
      const newcomers = world.users
        .all()
        .filter((other) => isActiveUser(other) && other !== user && !rivals().between(user, other))
        .sort((a, b) => b.joinedAt - a.joinedAt)
        .slice(0, newUsersShown);
      return { friendsList: rivals().of(user).map(entry), newUsers: newcomers.map(entry) };
    }

    const owner = fields.has('user_id') ? requireNamedUser(request, fields, 'user_id') : user;
    const list: RivalListEntry[] = rivals()
      .of(owner)
      .filter(hasNameLike(fields.optionalText('search') ?? ''))
      .map(entry);
    // Rivals without a club come first, since they can be invited to one.
    if (fields.optionalText('sort') === 'sort_by_club_user') {
      // False counts as 0 and true as 1. The sort is stable, so rivals keep their order within
      // both groups.
      list.sort((a, b) => Number(a.has_club) - Number(b.has_club));
    }
    // Without `limit` the whole list is returned, even if an offset is given.
    if (!fields.has('limit')) return list;
    const { offset, limit } = fields.page();
    return list.slice(offset, offset + limit);
  });

  app.get(`${social}/friend/search`, (request): ContactUser[] => {
    const user = requireUser(request);
    const fields = query(request);
    const { offset, limit } = fields.page(searchPageSize);
    // Rivals are taken as they are; `isActiveUser` filters only the search among all users.
    const candidates = fields.flag('friend')
      ? rivals().of(user)
      : sandbox.world.users.all().filter((other) => isActiveUser(other) && other !== user);
    return candidates
      .filter(hasNameLike(fields.optionalText('searchkey') ?? ''))
      .slice(offset, offset + limit)
      .map((other) => ({
        ...toRivalEntry(sandbox.world, other),
        name: other.teamName,
        profile_picture: other.photo,
      }));
  });

  app.post(`${social}/contact-sync`, (request) => {
    const user = requireUser(request);
    const existing_users: ContactUser[] = [];
    const not_existing_users: PhoneContact[] = [];
    for (const contact of body(request).list('contact_list')) {
      const fields = new Fields(contact);
      const mobile_number = fields.optionalText('mobile_number') ?? '';
      // Holds the number as the phone wrote it, not the ten digits used for the lookup, so the app
      // can match the answer to its own contact.
      const known = { mobile_number, contact_name: fields.optionalText('contact_name') };
      // Compares only the last ten digits, so a country code, spaces or dashes don't matter: '+91
      // 12345-67890' is looked up as '1234567890'.
      const other = sandbox.world.users.withNumber(mobile_number.replace(/\D/g, '').slice(-10));
      // The user's own number appears in neither list.
      if (other === user) continue;
      // An inactive user is reported like an unknown number, with just what the phone sent.
      if (!other || !isActiveUser(other)) not_existing_users.push(known);
      else {
        const { teamName: name, photo: profile_picture } = other;
        existing_users.push({
          ...toRivalEntry(sandbox.world, other),
          ...known,
          name,
          profile_picture,
        });
      }
    }
    return { existing_users, not_existing_users };
  });

  /** Ranks the user and all rivals by their results of the last seven days. */
  app.get(`${social}/leaderboard`, (request): RivalLeaderboard => {
    const user = requireUser(request);
    // The user goes first and, since sorting keeps the order of equals, stands above rivals with
    // the same result.
    const rows = [user, ...rivals().of(user)].map((player) => ({
      user_id: player.id,
      team_name: player.teamName,
      profile_photo_small: player.photo,
      ...lastWeekStats(sandbox.world, player),
    }));
    // Sorts a copy for each measure, leaving `rows` alone. Each row is sent with just the measure
    // it is ranked by.
    const by = (measure: 'points' | 'winnings' | 'xp') =>
      rows
        .toSorted((a, b) => b[measure] - a[measure])
        .map(({ user_id, team_name, profile_photo_small, [measure]: value }) => ({
          user_id,
          team_name,
          profile_photo_small,
          [measure]: value,
        }));
    return { points: by('points'), winnings: by('winnings'), xp: by('xp') };
  });
};

/**
 * The screen that the notification opens. The app's data stays as it is, except for the sender's
 * id.
 */
const screenData = (sent: unknown, senderId: number) => {
  // Spreading false or null adds no fields, so data that isn't an object leaves just the sender's
  // id. The id comes last and so replaces any that the app has sent.
  const data = new Fields(sent).raw('screenData');
  return { ...(typeof data === 'object' && data), friendDetailsFriendId: senderId };
};
