import type { Club as ClubRecord } from '../../src/core/records/social';
import { refuse } from '../http';
import type { User } from '../users/users';
import type { World } from '../world';
import type { VoiceRoom } from './voiceRooms';

export const maxMembers = 20;

export interface Club {
  readonly id: number;
  name: string;
  description: string;
  picture: string;
  /** Whoever wants to join has to be let in. */
  needsApproval: boolean;
  /** The first to have joined stands first. */
  members: User[];
  captain: User;
  /** Who waits to be let in. */
  readonly requests: Set<User>;
  /** Who is invited, and since when. */
  readonly invited: Map<User, number>;
  /** Who has left, and when. */
  readonly left: Map<User, number>;
  voiceRoom: VoiceRoom | null;
}

/** The chat room of a club; its voice channel has the same name. */
export const clubRoomId = ({ id }: Pick<Club, 'id'>): string => `${id}_club`;

export const recordOf = (club: Club): ClubRecord => ({
  id: club.id,
  club_name: club.name,
  description: club.description,
  dp: club.picture,
  dp_large: club.picture,
  members: club.members.map(({ id, teamName, photo, xp, level }) => ({
    id,
    team_name: teamName,
    profile_photo_small: photo,
    xp,
    level,
  })),
  max_limit: maxMembers,
  admin_id: club.captain.id,
  admin_level: club.captain.level,
  permission: club.needsApproval,
});

export class Clubs {
  private readonly byId = new Map<number, Club>();
  /** Those that everybody has left, with who was there to the last. They have no name any more. */
  private readonly dissolved = new Map<number, Club>();
  private readonly clubByUser = new Map<User, Club>();

  constructor(private readonly world: World) {}

  all(): Club[] {
    return [...this.byId.values()];
  }

  /** Also those that are no more: what they have won stays on the boards. */
  allIncludingDissolved(): Club[] {
    return [...this.byId.values(), ...this.dissolved.values()];
  }

  get(id: number): Club {
    return this.byId.get(id) ?? refuse(404, 'Club not found', 'This club does not exist any more.');
  }

  of(user: User): Club | undefined {
    return this.clubByUser.get(user);
  }

  isNameTaken(name: string, except?: Club): boolean {
    const wanted = name.toLowerCase();
    return this.all().some((club) => club !== except && club.name.toLowerCase() === wanted);
  }

  create(
    captain: User,
    plan: Pick<Club, 'name' | 'description' | 'picture' | 'needsApproval'>,
  ): Club {
    const club: Club = {
      ...plan,
      id: this.world.nextId(),
      members: [],
      captain,
      requests: new Set(),
      invited: new Map(),
      left: new Map(),
      voiceRoom: null,
    };
    this.addMember(club, captain);
    this.byId.set(club.id, club);
    return club;
  }

  /** Nobody is in two clubs; what else was asked of them or by them is settled with it. */
  addMember(club: Club, user: User): void {
    if (this.clubByUser.has(user)) refuse(409, 'Already in a club', 'Leave the other club first.');
    if (club.members.length >= maxMembers) refuse(409, 'Club Full', 'This club takes nobody more.');
    club.members.push(user);
    this.clubByUser.set(user, club);
    for (const other of this.all()) other.requests.delete(user);
    club.requests.delete(user);
    club.invited.delete(user);
  }

  /**
   * The longest member follows a captain who leaves; a club without members is gone. Who leaves is
   * out of the club's chat too.
   */
  removeMember(club: Club, user: User): void {
    club.members = club.members.filter((member) => member !== user);
    club.left.set(user, this.world.now());
    this.clubByUser.delete(user);
    this.leaveVoiceRoom(club, user);
    this.world.social.chat.room(clubRoomId(club))?.unread.delete(user.id);
    const [next] = club.members;
    if (!next) this.dissolve(club, [user]);
    else if (club.captain === user) club.captain = next;
  }

  dissolve(club: Club, members: readonly User[]): void {
    for (const member of members) this.clubByUser.delete(member);
    this.byId.delete(club.id);
    this.dissolved.set(club.id, { ...club, name: '', picture: '', members: [...members] });
  }

  leaveVoiceRoom(club: Club, user: User): void {
    this.world.social.voiceConnections.disconnect(user);
    club.voiceRoom?.users.delete(user);
    if (club.voiceRoom?.users.size === 0) club.voiceRoom = null;
  }
}
