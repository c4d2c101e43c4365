import type { ClubLeagueInvites, LeagueInviteRecord } from '../../src/core/records/social';
import type { League } from '../matches/league';
import type { User } from '../users/users';
import type { World } from '../world';
import { clubRoomId } from './clubs';

/** An invitation from one user to another. */
interface Challenge {
  readonly id: number;
  readonly by: User;
  readonly to: User;
  readonly league: League;
  readonly createdAt: number;
}

/** An invitation for everyone in a chat room. */
interface OpenChallenge extends Omit<Challenge, 'to'> {
  readonly roomId: string;
}

/**
 * Returns the users with the best squad. Undefined before the end of the match, or if fewer than
 * two of them have played.
 */
function winnersOf(league: League, among?: readonly User[]): LeagueInviteRecord['winners'] {
  if (league.match.record.match_status !== 'completed' || league.isCancelled) return undefined;
  const entries = league.standings().filter(({ user }) => !among || among.includes(user));
  if (new Set(entries.map(({ user }) => user)).size < 2) return undefined;
  const winners = new Set(
    entries.filter(({ rank }) => rank === entries[0]?.rank).map(({ user }) => user),
  );
  return [...winners].map(({ id, teamName }) => ({ user_id: id, team_name: teamName }));
}

/** The points of the user's best squad in the league. */
const pointsIn = ({ entries }: League, user: User): number =>
  Math.max(
    0,
    ...entries.filter((entry) => entry.user === user).map((own) => own.squad.total_points),
  );

/** The league and its match, as the app shows them in chats. */
function toInviteRecord(league: League, by: User, createdAt: number): LeagueInviteRecord {
  const { record, match } = league;
  const at = new Date(createdAt).toISOString();
  return {
    ...record,
    match_status: match.record.match_status,
    match_name: match.record.name,
    match_type: match.record.match_type,
    sport_id: match.record.sport_id,
    date: match.record.date,
    t1_short_name: match.record.t1_short_name,
    t2_short_name: match.record.t2_short_name,
    t1_image: match.record.t1_image,
    t2_image: match.record.t2_image,
    team_name: by.teamName,
    level: by.level,
    created_at: at,
    updated_at: at,
    data: {
      invited_by: by.id,
      league_id: record.id,
      match_id: match.id,
      profile_photo_small: by.photo,
    },
  };
}

const toInviter = ({ id, teamName, photo, level }: User) => ({
  user_id: id,
  team_name: teamName,
  profile_pic: photo,
  profile_photo_small: photo,
  level,
});

export class Challenges {
  /** Newest first. */
  private direct: Challenge[] = [];
  private open: OpenChallenge[] = [];

  constructor(private readonly world: World) {}

  send(by: User, to: readonly User[], league: League, createdAt = this.world.now()): void {
    const sent = to.map((user) => ({
      id: this.world.nextId(),
      by,
      to: user,
      league,
      createdAt,
    }));
    this.direct = [...sent, ...this.direct].sort((a, b) => b.createdAt - a.createdAt);
    this.world.matches.invite(by, league, to);
  }

  /** Invitations that the user can still accept, by the inviter's id. */
  to(user: User): Record<string, LeagueInviteRecord[]> {
    const received: Record<string, LeagueInviteRecord[]> = {};
    for (const { by, to, league, createdAt } of this.direct) {
      const hasJoined = league.entries.some((entry) => entry.user === user);
      if (to !== user || hasJoined || !league.match.isUpcoming) continue;
      (received[by.id] ??= []).push({ ...toInviteRecord(league, by, createdAt), id: by.id });
    }
    return received;
  }

  /** Invitations between two users. `user_points` belong to the first one. */
  between(user: User, rival: User): LeagueInviteRecord[] {
    return this.direct
      .filter(({ by, to }) => (by === user && to === rival) || (by === rival && to === user))
      .map(({ id, by, league, createdAt }) => ({
        ...toInviteRecord(league, by, createdAt),
        id,
        user_points: pointsIn(league, user),
        rival_points: pointsIn(league, rival),
        winners: winnersOf(league, [user, rival]),
      }));
  }

  /** Returns the content of the chat message. It is a function, since the league changes. */
  createForRoom(
    by: User,
    roomId: string,
    league: League,
    createdAt = this.world.now(),
  ): () => string {
    this.open.push({ id: this.world.nextId(), by, roomId, league, createdAt });
    return () => {
      const club = this.world.social.clubs
        .allIncludingDissolved()
        .find((one) => clubRoomId(one) === roomId);
      // Members who left during the match have played for the club.
      const stayed = [...(club?.left ?? [])].filter(([, at]) => at > league.match.startsAt);
      const players = club && [...club.members, ...stayed.map(([user]) => user)];
      const others = this.invitersIn(roomId, league).filter((user) => user !== by);
      return JSON.stringify({
        ...toInviteRecord(league, by, createdAt),
        invited_by: [by, ...others].map(toInviter),
        winners: winnersOf(league, players),
      });
    };
  }

  private invitersIn(roomId: string, league: League): User[] {
    const challenges = this.open.filter(
      (challenge) => challenge.roomId === roomId && challenge.league === league,
    );
    return [...new Set(challenges.map(({ by }) => by))];
  }

  /**
   * Leagues that a room is invited to, latest invitation first. The latest inviter comes last in
   * `invited_by`.
   */
  inRoom(roomId: string): ClubLeagueInvites {
    const latest = new Map(
      this.open.filter((challenge) => challenge.roomId === roomId).map((one) => [one.league, one]),
    );
    const invitedLeagues = [...latest.values()]
      .sort((a, b) => b.createdAt - a.createdAt)
      .map(({ by, league, createdAt }) => ({
        ...toInviteRecord(league, by, createdAt),
        last_invited_at: new Date(createdAt).toISOString(),
        invited_by: [...this.invitersIn(roomId, league).filter((user) => user !== by), by].map(
          toInviter,
        ),
      }));
    return { invitedLeagues };
  }
}
