import type { User } from '../users/users';

export interface VoiceRoom {
  by: User;
  users: Set<User>;
  muted: Set<User>;
  /** Without it, the users take turns. */
  speaking?: readonly User[];
}

interface Voice {
  uid: number;
  /** From 0 to 255. */
  volume: number;
  isMuted: boolean;
}

interface Connection {
  channel: string;
  volume: number;
  isMuted: boolean;
  /** Real time of the last request, in ms. */
  at: number;
}

const connectionTimeout = 3000;
const turnDuration = 4000;

/** Users whose app is connected to the voice service. All other users in a room are simulated. */
export class VoiceConnections {
  private readonly byUser = new Map<User, Connection>();

  /** From now on, the user is not simulated. Others hear the user after the first `update`. */
  connect(user: User, channel: string): void {
    this.byUser.set(user, { channel, volume: 0, isMuted: false, at: -Infinity });
  }

  update(user: User, state: Omit<Connection, 'at'>): void {
    this.byUser.set(user, { ...state, at: performance.now() });
  }

  disconnect(user: User): void {
    this.byUser.delete(user);
  }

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
