import type { UserData } from '../../src/core/records/user';
import type { World } from '../world';
import { levelOf } from './levels';

declare module '../world' {
  interface World {
    readonly users: Users;
  }
}

/** Blocked and deactivated users cannot sign in, and their sessions end. */
type Standing = 'active' | 'blocked' | 'deactivated';

/** Profile fields that users enter or verify. */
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
  /** Also the referral code. Empty until the user has chosen one. */
  teamName: string;
  /** True after the sign-up. */
  profileCreated: boolean;
  /** A URL. Empty if there is no photo. */
  photo: string;
  level: number;
  xp: number;
  /** The number of matches before the start of the world. */
  matchesBefore: number;
  /** Empty if the user signs in with OTPs only. */
  password: string;
  referredBy: number | null;
  /** What the referrer has earned with this user, in rupees. */
  earnedForReferrer: number;
  /** In rupees. The part that has not been paid yet: each deposit releases some. */
  signUpBonus: number;
  /** Tokens issued before these times are invalid. */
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

  /** Ignores case. */
  withTeamName(teamName: string): User | undefined {
    return this.byTeamName.get(teamName.toLowerCase());
  }

  rename(user: User, teamName: string): void {
    this.byTeamName.delete(user.teamName.toLowerCase());
    user.teamName = teamName;
    this.byTeamName.set(teamName.toLowerCase(), user);
  }

  all(): User[] {
    return [...this.byId.values()];
  }

  earnXp(user: User, xp: number): void {
    user.xp += xp;
    user.level = levelOf(user.xp);
  }
}
