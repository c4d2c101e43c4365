/*
 * Serves the HTTP routes with which users find, create, edit, join, leave and compare clubs and
 * use a club's voice room. Handlers identify the user, read the club from the query or body, check
 * rights and then hand changes of membership to Clubs, which keeps the one-club and size limits.
 * Joining has two ways in: a user asks and the captain answers, or the captain invites and the
 * user answers. The handlers rely on refuse not returning, so checks stand before the first
 * change.
 */
import type { FastifyRequest } from 'fastify';
import type {
  Club as ClubRecord,
  ClubInviteRecord,
  ClubJoinRequest,
  ClubTalkMembers,
  RivalListEntry,
} from '../../src/core/records/social';
import { body, Fields, query, refuse, requireUser } from '../http';
import { requireMatch } from '../matches/find';
import { bestPoints, clubStandings } from '../matches/leaderboards';
import type { RouteGroup } from '../sandbox';
import type { User } from '../users/users';
import { clubRoomId, maxMembers, recordOf, type Club } from './clubs';
import { requireNamedUser, requireNamedUsers, toRivalEntry } from './people';
import { notifyUser } from './notifyUser';

const minLevelToCreate = 2;
/**
 * Sent as the message of a normal answer, not through refuse, when an invited user already has a
 * club.
 */
const alreadyInClub = 'user is member in another group';

/**
 * One letter and then 2 to 14 letters or digits, which makes 3 to 15 in all: "Ab1" passes, "ab" is
 * too short and "1ab" begins with a digit.
 */
const isClubName = (name: string): boolean => /^[a-z][a-z0-9]{2,14}$/i.test(name);

function checkTexts(name: string, description: string): void {
  if (!isClubName(name)) {
    refuse(400, 'Club name', 'A name has 3 to 15 letters and digits and begins with a letter.');
  }
  // Spaces are allowed too, but an empty text, digits and punctuation are refused.
  if (!/^[a-z ]{1,50}$/i.test(description)) {
    refuse(400, 'Club description', 'A description has up to 50 letters.');
  }
}

export const clubRoutes: RouteGroup = (app, sandbox) => {
  const url = '/user/clubs';
  // A function rather than a constant, so that each request uses the world that the sandbox holds
  // at that moment.
  const clubs = () => sandbox.world.social.clubs;
  // Finds active clubs only, as Clubs.get refuses the id of a dissolved one with 404. The voice
  // room routes name the field clubId instead of club_id.
  const clubIn = (fields: Fields, name = 'club_id') => clubs().get(fields.id(name));

  // Compares the user objects themselves, not their ids. Returning the club lets handlers check
  // and assign it in one expression.
  const requireCaptain = (user: User, club: Club): Club =>
    club.captain === user ? club : refuse(403, 'Not allowed', 'Only the captain may do this.');

  const requireMember = (user: User, club: Club): Club =>
    club.members.includes(user) ? club : refuse(403, 'Not allowed', 'You are not in this club.');

  /** New images are uploaded as data, existing ones are sent as a URL. */
  const pictureIn = (fields: Fields): string =>
    fields.flag('is_base64') ? sandbox.world.uploads.keep(fields.text('dp')) : fields.text('dp');

  app.get(url, (request): ClubRecord[] => {
    requireUser(request);
    return clubs().all().map(recordOf);
  });

  app.get(`${url}/search`, (request): ClubRecord[] => {
    requireUser(request);
    // Without a name this is an empty text, which every name includes, so the search then lists
    // all active clubs.
    const wanted = (query(request).optionalText('name') ?? '').toLowerCase();
    return clubs()
      .all()
      .filter(({ name }) => name.toLowerCase().includes(wanted))
      .map(recordOf);
  });

  app.get(`${url}/club-detail`, (request): ClubRecord => {
    requireUser(request);
    return recordOf(clubIn(query(request)));
  });

  app.get(`${url}/details`, (request): ClubRecord[] => {
    const own = clubs().of(requireUser(request));
    // The answer is a list with one club or none, so having no club is not an error here.
    return own ? [recordOf(own)] : [];
  });

  app.get(`${url}/club-name-check`, (request) => {
    requireUser(request);
    const name = query(request).text('club_name');
    // A malformed name gets the same refusal as a taken one, so the answer does not tell which
    // rule failed.
    if (!isClubName(name) || clubs().isNameTaken(name)) {
      refuse(409, 'Club name', 'Clubname is not available');
    }
    return { available: true };
  });

  app.post(url, (request): ClubRecord[] => {
    const user = requireUser(request);
    const fields = body(request);
    const [name, description] = [fields.text('club_name'), fields.text('description')];
    checkTexts(name, description);
    if (user.level < minLevelToCreate) refuse(403, 'Create Club', 'You need to be in Level 2+.');
    if (clubs().of(user)) refuse(409, 'Create Club', 'Leave your club first.');
    if (clubs().isNameTaken(name)) refuse(409, 'Create Club', 'This name is taken.');
    // Read after the checks above, because pictureIn may store an upload, and a refused request
    // should not leave one behind.
    const picture = pictureIn(fields);
    const needsApproval = fields.flag('permission');
    return [recordOf(clubs().create(user, { name, description, picture, needsApproval }))];
  });

  // Changes only the fields that are sent; the others keep their current values, and the combined
  // result is checked as a whole. Nothing is written to the club until all checks have passed.
  const edit = (request: FastifyRequest) => {
    const fields = body(request);
    const club = requireCaptain(requireUser(request), clubIn(fields));
    const name = fields.optionalText('club_name') ?? club.name;
    const description = fields.optionalText('description') ?? club.description;
    checkTexts(name, description);
    // The club itself is left out of the comparison, or else captains could not keep their name
    // while changing the description, nor change just its capitals.
    if (clubs().isNameTaken(name, club)) {
      refuse(409, 'Club name already taken! 🙄', 'Find some other cool name for your club..');
    }
    const picture = fields.has('dp') ? pictureIn(fields) : club.picture;
    const needsApproval = fields.has('permission') ? fields.flag('permission') : club.needsApproval;
    // Changes the object in place, because Clubs holds this same object in its maps by id and by
    // user. A copy would leave those with the old values.
    Object.assign(club, { name, description, picture, needsApproval });
    return {};
  };
  app.put(url, edit);
  // By default Fastify treats a path with a slash at the end as a different route, so both forms
  // are registered.
  app.put(`${url}/`, edit);

  // Joining

  app.post(`${url}/user-join`, (request) => {
    const user = requireUser(request);
    const club = clubIn(body(request));
    // Open clubs take the user at once. The checks for another club and for a full one are then
    // made by addMember.
    if (!club.needsApproval) {
      clubs().addMember(club, user);
      return {};
    }
    // Asking to join does not go through addMember, so its two checks are repeated here. They run
    // again when the captain approves, since the club may have filled up in the meantime.
    if (clubs().of(user)) refuse(409, 'Already in a club', 'Leave the other club first.');
    if (club.members.length >= maxMembers) refuse(409, 'Club Full', 'This club takes nobody more.');
    // Stops a repeated request before the captain is notified a second time.
    if (club.requests.has(user)) refuse(409, 'Request sent', 'The captain has not answered yet.');
    club.requests.add(user);
    notifyUser(sandbox, club.captain, {
      title: club.name,
      body: `${user.teamName} wants to join your club.`,
      largeIcon: user.photo,
      tag: clubRoomId(club),
    });
    return {};
  });

  // Despite the path, this lists the users who asked to join, in the order of asking. Invitations
  // sent by the captain are listed by user-invites.
  app.get(`${url}/club-invites`, (request): ClubJoinRequest[] => {
    requireUser(request);
    return [...clubIn(query(request)).requests].map((user) => ({
      id: user.id,
      team_name: user.teamName,
      profile_photo_small: user.photo,
      level: user.level,
      matches_played: sandbox.world.matches.matches.filter(({ joined }) => joined.has(user)).length,
    }));
  });

  // Shared by both ways of joining. Only the two known words are accepted, so a misspelt status is
  // refused instead of being taken for a rejection.
  const isApproved = (fields: Fields): boolean => {
    const status = fields.text('status');
    if (status !== 'approved' && status !== 'rejected') refuse(400, 'Club', 'Approve or reject.');
    return status === 'approved';
  };

  app.put(`${url}/club-invites`, (request) => {
    const fields = body(request);
    const club = requireCaptain(requireUser(request), clubIn(fields));
    const user = requireNamedUser(request, fields, 'user_id');
    // A pending request is required even for a rejection. Without this check a captain could add
    // users who never asked to join.
    if (!club.requests.has(user)) refuse(404, 'No request', 'This user does not ask to join.');
    // If the club is full, addMember refuses before it deletes the request, so the captain can
    // approve it later when a place is free.
    if (isApproved(fields)) clubs().addMember(club, user);
    else club.requests.delete(user);
    return {};
  });

  app.post(`${url}/invites`, (request) => {
    const fields = body(request);
    const club = requireCaptain(requireUser(request), clubIn(fields));
    const users = requireNamedUsers(request, fields, 'user_ids');
    if (users.length === 0) refuse(400, 'Invite to club', 'Choose whom to invite.');
    // All or nothing: if one of the chosen users has a club, nobody is invited, and the client
    // learns it from the message.
    if (users.some((user) => clubs().of(user))) return { message: alreadyInClub };
    for (const user of users) {
      // Inviting someone again replaces the time of the earlier invitation and notifies the user
      // once more.
      club.invited.set(user, sandbox.world.now());
      notifyUser(sandbox, user, {
        type: 'chat',
        club_invite: 'true',
        title: club.name,
        body: `${club.captain.teamName} invites you to the club.`,
        largeIcon: club.picture,
        navigation_url: 'Clubs',
      });
    }
    return {};
  });

  app.get(`${url}/user-invites`, (request): ClubInviteRecord[] => {
    const user = requireUser(request);
    // Searches active clubs only, so invitations from dissolved clubs disappear from the list. The
    // filter also guarantees the time that is read with "!" below.
    return clubs()
      .all()
      .filter(({ invited }) => invited.has(user))
      .map((club) => ({
        id: club.id,
        club_name: club.name,
        dp: club.picture,
        admin_id: club.captain.id,
        admin_name: club.captain.teamName,
        admin_profile_photo: club.captain.photo,
        admin_level: club.captain.level,
        updated_at: new Date(club.invited.get(user)!).toISOString(),
      }));
  });

  app.put(`${url}/user-accept`, (request) => {
    const user = requireUser(request);
    const club = clubIn(body(request));
    // The invitation stands in for the captain's approval, so needsApproval is not looked at here.
    if (!club.invited.has(user)) refuse(404, 'No invitation', 'This club has not invited you.');
    // Accepting can still be refused if the club is full or the user has joined another one, and
    // the invitation then stays. Rejecting deletes only this club's invitation.
    if (isApproved(body(request))) clubs().addMember(club, user);
    else club.invited.delete(user);
    return {};
  });

  /** Rivals that the captain can invite. */
  app.get(`${url}/club-users-list`, (request): RivalListEntry[] =>
    sandbox.world.social.rivals
      .of(requireUser(request))
      .map((rival) => toRivalEntry(sandbox.world, rival)),
  );

  // Leaving

  app.put(`${url}/leave`, (request) => {
    const user = requireUser(request);
    // The club id comes from the query here, although this is a PUT request.
    const club = requireMember(user, clubIn(query(request)));
    // This may also change the captain or dissolve the club, depending on who is left.
    clubs().removeMember(club, user);
    return {};
  });

  app.post(`${url}/kick-player`, (request) => {
    const user = requireUser(request);
    const club = requireCaptain(user, clubIn(body(request)));
    const members = requireNamedUsers(request, body(request), 'member_ids');
    // Captains cannot remove themselves here, so this route neither changes the captain nor
    // empties the club. They use the leave route for that.
    if (members.length === 0 || members.includes(user)) {
      refuse(400, 'Kick members', 'Choose whom to remove.');
    }
    // Checks everyone before removing anyone, so one outsider in the list means that nobody is
    // removed. With a single loop, the members before the outsider would already be gone.
    for (const member of members) requireMember(member, club);
    for (const member of members) clubs().removeMember(club, member);
    return { message: members.length === 1 ? 'Member removed' : 'Members removed' };
  });

  // Voice room

  app.get(`${url}/get-clubtalk-users`, (request): ClubTalkMembers => {
    requireUser(request);
    const { voiceRoom } = clubIn(query(request), 'clubId');
    // No open room gives an empty object, without a members list.
    if (!voiceRoom) return {};
    const members = [...voiceRoom.users].map(({ id, teamName, photo }) => ({
      id,
      team_name: teamName,
      profile_photo_small: photo,
      profile_photo_original: photo,
    }));
    // This is the user who opened the room. leaveVoiceRoom does not change it, so it can name
    // someone who is no longer among the members.
    return { members, createdBy: voiceRoom.by.id };
  });

  app.post(`${url}/generate-token`, (request) => {
    const user = requireUser(request);
    const channel = body(request).text('channel');
    const club = clubs().of(user);
    // The channel must be the room of the user's own club: a member of club 12 gets a token for
    // "12_club" and for no other channel.
    if (!club || clubRoomId(club) !== channel) {
      return refuse(403, 'Not allowed', 'You are not in this club.');
    }
    return { token: sandbox.world.tokenSigner.sign({ channel, userId: user.id }) };
  });

  /** The first user opens the room, and all members are notified. */
  app.post(`${url}/create-join-clubtalk`, (request) => {
    const user = requireUser(request);
    const club = requireMember(user, clubIn(body(request), 'clubId'));
    sandbox.world.social.voiceConnections.connect(user, clubRoomId(club));
    // Joining an open room notifies nobody. The users are a set, so joining twice lists the user
    // once.
    if (club.voiceRoom) {
      club.voiceRoom.users.add(user);
      return {};
    }
    club.voiceRoom = { by: user, users: new Set([user]), muted: new Set() };
    for (const member of club.members) {
      if (member === user) continue;
      notifyUser(sandbox, member, {
        title: club.name,
        body: `${user.teamName} has started a club talk. Join in!`,
        largeIcon: club.picture,
        tag: `${clubRoomId(club)}_talk`,
      });
    }
    return {};
  });

  app.post(`${url}/leave-clubtalk`, (request) => {
    const user = requireUser(request);
    // When the last user goes, the room is closed, so the next one to come opens a new room and
    // the members are notified again.
    clubs().leaveVoiceRoom(clubIn(body(request), 'clubId'), user);
    return {};
  });

  // Battles

  /** Compares two clubs in a match, member by member. */
  app.get(`${url}/compare_clubs`, (request) => {
    requireUser(request);
    const match = requireMatch(request, query(request));
    const standings = clubStandings(match, clubs().allIncludingDissolved());
    const rankOf = ({ id }: Club) => {
      // A club that is not in the standings gets 0 points and the place after the last one: with 8
      // clubs listed, its rank is 9.
      const { total_points = 0, rank = standings.length + 1 } =
        standings.find(({ club_id }) => club_id === id) ?? {};
      return { total_points, rank };
    };
    // A dash means that the member has no squad in this match, which differs from a squad with 0
    // points.
    const pointsOf = ({ members }: Club) =>
      members.map((member) => ({
        user_id: member.id,
        username: member.teamName,
        profile_photo_small: member.photo,
        points: match.squads.of(member).length > 0 ? bestPoints(match, member) : '-',
      }));
    const rivalId = query(request).id('rival_club_id');
    const own = clubIn(query(request));
    // The rival may have been dissolved since the match, so those clubs are searched too. If the
    // id is in neither group, get refuses with 404. The user's own side must be an active club.
    const rival =
      clubs()
        .allIncludingDissolved()
        .find(({ id }) => id === rivalId) ?? clubs().get(rivalId);
    return {
      clubRank: rankOf(own),
      rivalClubRank: rankOf(rival),
      clubUsers: pointsOf(own),
      rivalClubUsers: pointsOf(rival),
    };
  });
};
