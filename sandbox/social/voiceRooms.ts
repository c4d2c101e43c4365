import type { User } from '../users/users';

/** Who is in the voice room of a club, and who opened it. */
export interface VoiceRoom {
  by: User;
  users: Set<User>;
  muted: Set<User>;
  /** Who speaks right now; without it, everybody takes his turn. */
  speaking?: readonly User[];
}

/** Somebody in a talk as the others hear him. */
interface Voice {
  uid: number;
  /** Up to 255. */
  volume: number;
  isMuted: boolean;
}

interface Line {
  channel: string;
  volume: number;
  isMuted: boolean;
  /** When it was last heard of, in real time. */
  at: number;
}

const lost = 3000;
const turn = 4000;

/** The apps that are connected to the voice service. Everybody else in a talk is played. */
export class VoiceConnections {
  private readonly byUser = new Map<User, Line>();

  /** Somebody is about to connect. */
  connect(user: User, channel: string): void {
    this.byUser.set(user, { channel, volume: 0, isMuted: false, at: -Infinity });
  }

  update(user: User, heard: Omit<Line, 'at'>): void {
    this.byUser.set(user, { ...heard, at: performance.now() });
  }

  disconnect(user: User): void {
    this.byUser.delete(user);
  }

  /** Everybody in the channel but this user. */
  voicesFor(channel: string, { users, muted, speaking }: VoiceRoom, listener: User): Voice[] {
    const now = performance.now();
    const played = [...users].filter((user) => !this.byUser.has(user));
    const talkers = speaking ?? played.filter((user) => !muted.has(user));
    const inTurn = talkers[Math.floor(now / turn) % talkers.length];
    const isSpeaking = (user: User) => (speaking ? speaking.includes(user) : user === inTurn);
    const connected = [...this.byUser].filter(
      ([user, line]) => user !== listener && line.channel === channel && now - line.at < lost,
    );
    return [
      ...connected.map(([{ id }, { volume, isMuted }]) => ({ uid: id, volume, isMuted })),
      ...played
        .filter((user) => user !== listener)
        .map((user) => ({
          uid: user.id,
          volume: isSpeaking(user) ? 90 : 0,
          isMuted: muted.has(user),
        })),
    ];
  }
}
