/*
 * Lets connected apps exchange their volume, and lets a control route rearrange a club's voice
 * room. Each app request proves its user with a signed token, records the user's state and returns
 * the other voices in the room. Both routes work on the same `voiceRoom` of the club, so a change
 * made by the control route shows in the next app request.
 */
import { body, path, refuse, strictBody } from '../http';
import type { RouteGroup } from '../sandbox';
import type { User } from '../users/users';
import { clubRoomId } from './clubs';

const badToken = 110;
const notInRoom = 113;

/** Replaces the voice service, and lets tests fill its rooms. */
export const voiceRoutes: RouteGroup = (app, sandbox) => {
  const social = () => sandbox.world.social;

  /** Connected apps send their volume every half second, and receive that of the others. */
  app.post('/voice/:channel', (request) => {
    const channel = path(request).text('channel');
    const fields = body(request);
    const uid = fields.id('uid');
    // `verify` returns null for a wrong signature. `Object` turns that into an empty object, so
    // the comparison below answers `badToken` instead of throwing.
    const claims = Object(sandbox.world.tokenSigner.verify(fields.text('token')));
    const user = sandbox.world.users.all().find(({ id }) => id === uid);
    if (!user || claims.channel !== channel || claims.userId !== uid) return { error: badToken };
    if (fields.flag('hasLeft')) {
      social().voiceConnections.disconnect(user);
      return {};
    }
    const voiceRoom = social().clubs.of(user)?.voiceRoom;
    if (!voiceRoom?.users.has(user)) return { error: notInRoom };
    social().voiceConnections.update(user, {
      channel,
      volume: fields.optionalNumber('volume') ?? 0,
      isMuted: fields.flag('isMuted'),
    });
    return { others: social().voiceConnections.voicesFor(channel, voiceRoom, user) };
  });

  /** Sets the users in a club's voice room. An empty list closes it. */
  app.post('/control/club-talk', (request) => {
    const fields = strictBody(request, 'clubId', 'users', 'speaking', 'muted');
    const club = social().clubs.get(fields.id('clubId'));
    const named = (name: string): User[] =>
      fields.list(name).map((id) => {
        const user = club.members.find((member) => member.id === Number(id));
        return user ?? refuse(404, 'Club talk', `${String(id)} is not in ${clubRoomId(club)}.`);
      });
    // Leaving out `users` keeps the present ones, but leaving out `muted` unmutes everyone and
    // leaving out `speaking` goes back to turns.
    const users = fields.has('users') ? named('users') : [...(club.voiceRoom?.users ?? [])];
    const [by] = users;
    // Whoever opened the room stays `by` while still listed; otherwise the first listed user takes
    // over.
    club.voiceRoom = by
      ? {
          by: club.voiceRoom && users.includes(club.voiceRoom.by) ? club.voiceRoom.by : by,
          users: new Set(users),
          muted: new Set(fields.has('muted') ? named('muted') : []),
          ...(fields.has('speaking') && { speaking: named('speaking') }),
        }
      : null;
    return {};
  });
};
