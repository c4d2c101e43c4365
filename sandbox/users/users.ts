import type { UserData } from '../../src/core/records/user';
import type { World } from '../world';
import { levelOf } from './levels';

declare module '../world' {
  interface World {
    readonly users: Users;
  }
}

/** A blocked or deactivated user cannot sign in, and open sessions end. */
type Standing = 'active' | 'blocked' | 'deactivated';

/** What the profile tells as it was entered or checked. */
export type Details = Pick<
  UserData,
  | 'name'
  | 'email'
  | 'email_verified'
  | 'gender'
  | 'dob'
  | 'state'
  | 'preferences'
  | 'is_active_blogger'
  | 'break_added'
  | 'pan_status'
  | 'pan_number'
  | 'pan_name'
  | 'pan_dob'
  | 'pan_picture'
  | 'pan_description'
  | 'aadhar_status'
  | 'aadhar_number'
  | 'aadhar_comments'
  | 'address_photo_front'
  | 'address_photo_back'
  | 'beneficiary_status'
  | 'beneficiary_added'
  | 'beneficiary_description'
  | 'bank_details'
> & { theme?: string };

export interface User {
  readonly id: number;
  readonly mobileNumber: string;
  readonly joinedAt: number;
  standing: Standing;
  /** Empty until they have chosen one. It is their referral code too. */
  teamName: string;
  /** The sign-up is complete. */
  profileCreated: boolean;
  /** The address of their picture; empty without one. */
  photo: string;
  level: number;
  xp: number;
  /** Matches that they played before this world began. */
  matchesBefore: number;
  /** Empty without one. */
  password: string;
  referredBy: number | null;
  /** What that friend has earned by it, in rupees. */
  earnedForReferrer: number;
  /** What is left of the sign-up bonus; deposits release it. */
  signUpBonus: number;
  /** Tokens issued before these times are void. */
  sessionsEnded: { access: number; refresh: number };
  details: Details;
}

const newUserDefaults = {
  standing: 'active',
  teamName: '',
  profileCreated: false,
  photo: '',
  level: 1,
  xp: 0,
  matchesBefore: 0,
  password: '',
  referredBy: null,
  earnedForReferrer: 0,
  signUpBonus: 0,
} as const;

/** What everybody is told of until he says otherwise. */
const allNotifications = { rivalRequests: true, leagueInvites: true, chat: true };

export class Users {
  private readonly byId = new Map<number, User>();
  private readonly byNumber = new Map<string, User>();
  private readonly byTeamName = new Map<string, User>();

  constructor(private readonly world: World) {}

  add(mobileNumber: string, fields: Partial<Omit<User, 'id' | 'mobileNumber'>> = {}): User {
    const user: User = {
      ...newUserDefaults,
      id: this.world.nextId(),
      mobileNumber,
      joinedAt: this.world.now(),
      sessionsEnded: { access: 0, refresh: 0 },
      ...fields,
      details: { preferences: { ...allNotifications }, ...fields.details },
    };
    this.byId.set(user.id, user);
    this.byNumber.set(mobileNumber, user);
    if (user.teamName) this.byTeamName.set(user.teamName.toLowerCase(), user);
    return user;
  }

  get(id: number): User | undefined {
    return this.byId.get(id);
  }

  withNumber(mobileNumber: string): User | undefined {
    return this.byNumber.get(mobileNumber);
  }

  /** Team names differ by more than their capitals. */
  withTeamName(teamName: string): User | undefined {
    return this.byTeamName.get(teamName.toLowerCase());
  }

  rename(user: User, teamName: string): void {
    this.byTeamName.delete(user.teamName.toLowerCase());
    user.teamName = teamName;
    this.byTeamName.set(teamName.toLowerCase(), user);
  }

  /** In the order in which they joined. */
  all(): User[] {
    return [...this.byId.values()];
  }

  earnXp(user: User, xp: number): void {
    user.xp += xp;
    user.level = levelOf(user.xp);
  }
}
