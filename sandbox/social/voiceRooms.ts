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

interface Connection {
  channel: string;
  volume: number;
  isMuted: boolean;
  /** When it was last heard of, in real time. */
  at: number;
}

const connectionTimeout = 3000;
const turnDuration = 4000;

/** The apps that are connected to the voice service. Everybody else in a talk is played. */
export class VoiceConnections {
  private readonly byUser = new Map<User, Connection>();

  /** Somebody is about to connect. */
  connect(user: User, channel: string): void {
    this.byUser.set(user, { channel, volume: 0, isMuted: false, at: -Infinity });
  }

  update(user: User, state: Omit<Connection, 'at'>): void {
    this.byUser.set(user, { ...state, at: performance.now() });
  }

  disconnect(user: User): void {
    this.byUser.delete(user);
  }

  /** Everybody in the channel but this user. */
  voicesFor(channel: string, { users, muted, speaking }: VoiceRoom, listener: User): Voice[] {
    const now = performance.now();
    const simulated = [...users].filter((user) => !this.byUser.has(user));
    const talkers = speaking ?? simulated.filter((user) => !muted.has(user));
    const currentSpeaker = talkers[Math.floor(now / turnDuration) % talkers.length];
    const isSpeaking = (user: User) =>
      speaking ? speaking.includes(user) : user === currentSpeaker;
    const connected = [...this.byUser].filter(
      ([user, connection]) =>
        user !== listener &&
        connection.channel === channel &&
        now - connection.at < connectionTimeout,
    );
    return [
      ...connected.map(([{ id }, { volume, isMuted }]) => ({ uid: id, volume, isMuted })),
      ...simulated
        .filter((user) => user !== listener)
        .map((user) => ({
          uid: user.id,
          volume: isSpeaking(user) ? 90 : 0,
          isMuted: muted.has(user),
        })),
    ];
  }
}
