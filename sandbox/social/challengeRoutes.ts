/*
 * Sends league challenges to rivals, clubs and match lobbies, and lists those received. The invite
 * route first checks the league, the rivals and the club, and changes data only after that. Rivals
 * get a direct challenge and a notification, while rooms get an open challenge and a chat message.
 * The other routes read the same `challenges` store, by receiver, by pair of users or by club
 * room.
 */
import { body, query, refuse, requireUser } from '../http';
import { requireLeague, requireLeaguesOpen } from '../matches/find';
import type { RouteGroup } from '../sandbox';
import { lobbyRoomId } from './chat/rooms';
import { clubRoomId } from './clubs';
import { notifyUser } from './notifyUser';
import { requireNamedUser } from './people';

/** Invitations to beat other users in a league. */
export const challengeRoutes: RouteGroup = (app, sandbox) => {
  const social = '/user/social';

  app.get(`${social}/get-league-invites`, (request) =>
    sandbox.world.social.challenges.to(requireUser(request)),
  );

  app.get(`${social}/get-mutual-league-invites`, (request) => {
    const user = requireUser(request);
    const rival = requireNamedUser(request, query(request), 'invited_by');
    // The order matters: `user_points` belong to the first argument, the user who asks.
    return sandbox.world.social.challenges.between(user, rival);
  });

  app.get(`${social}/get-lobby-invites`, (request) => {
    const { clubs, challenges } = sandbox.world.social;
    const club = clubs.get(query(request).id('club_id'));
    if (!club.members.includes(requireUser(request))) {
      refuse(403, 'Not allowed', 'You are not in this club.');
    }
    return challenges.inRoom(clubRoomId(club));
  });

  /** Invites rivals, the user's club and the lobby of the match. */
  app.post(`${social}/league/invite`, (request) => {
    const user = requireUser(request);
    const fields = body(request);
    const { world } = sandbox;
    const { rivals, clubs, challenges, chat } = world.social;
    const league = requireLeague(request, fields);
    requireLeaguesOpen(league.match);
    const all = rivals.of(user);
    // Ids become strings on both sides, so 7 and "7" match.
    const ids = fields.list('user_ids').map(String);
    const chosen = fields.flag('all_selected')
      ? all
      : all.filter(({ id }) => ids.includes(String(id)));
    // Fewer rivals than distinct ids means that some id is not a rival. For 7, 7 and 9 with only 7
    // as a rival, 1 is less than 2 and the whole request is refused. The set keeps the repeated 7
    // from counting twice.
    if (chosen.length < new Set(ids).size && !fields.flag('all_selected')) {
      refuse(403, 'League Invitation', 'You can challenge your rivals only.');
    }
    // The app sends an empty list if the user has no club.
    const club = fields.optionalId('club_id') && clubs.get(fields.id('club_id'));
    if (club && !club.members.includes(user)) {
      refuse(403, 'League Invitation', 'You are not in this club.');
    }
    const rooms = [
      ...(club ? [clubRoomId(club)] : []),
      ...(fields.flag('invite_lobby') ? [lobbyRoomId(league.match)] : []),
    ];
    // Also reached with `all_selected` if the user has no rivals and names no room.
    if (chosen.length + rooms.length === 0) {
      refuse(400, 'League Invitation', 'Choose whom to challenge.');
    }

    challenges.send(user, chosen, league);
    for (const roomId of rooms) {
      // Registers the challenge and returns a function, not a text, so the message can show the
      // league's current state whenever its content is asked for.
      const content = challenges.createForRoom(user, roomId, league);
      chat.openRoom(roomId).add({ senderId: user.id, type: 'invite', content });
    }
    const { name, sport_type, sport_id } = league.match.record;
    for (const rival of chosen) {
      notifyUser(
        sandbox,
        rival,
        {
          title: 'Can you beat me?',
          body: `${user.teamName} challenges you in a league of ${name}.`,
          largeIcon: user.photo,
          match_id: league.match.id,
          sport_type,
          sport_id,
          tab: 'academy',
        },
        'leagueInvites',
      );
    }
    return { title: 'League Invitation', message: 'Your challenge is on its way.' };
  });
};
