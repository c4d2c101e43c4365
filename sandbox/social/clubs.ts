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
  /** If true, the captain must approve new members. */
  needsApproval: boolean;
  /** In the order of joining. */
  members: User[];
  captain: User;
  /** Users who want to join. */
  readonly requests: Set<User>;
  /** The time of each invitation. */
  readonly invited: Map<User, number>;
  /** The time when each former member left. */
  readonly left: Map<User, number>;
  voiceRoom: VoiceRoom | null;
}

/** The id of the club's chat room and voice room. */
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
  /** Clubs that all members have left, with the last of them. Their names can be used again. */
  private readonly dissolved = new Map<number, Club>();
  private readonly clubByUser = new Map<User, Club>();

  constructor(private readonly world: World) {}

  all(): Club[] {
    return [...this.byId.values()];
  }

  /** Leaderboards still show the points of dissolved clubs. */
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

  /** Users can be in one club only, so their requests to join others are deleted. */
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
   * Also removes the user from the club's chat. If the captain leaves, the longest-standing member
   * takes over. A club without members is dissolved.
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
