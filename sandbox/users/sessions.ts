import type { World } from '../world';
import type { User } from './users';

const accessLifetime = 5 * 60_000;

interface Session {
  userId: number;
  endsAt: number;
}

export class Sessions {
  private readonly access = new Map<string, Session>();

  constructor(private readonly world: World) {}

  userOf(accessToken: string): User | null {
    const session = this.access.get(accessToken);
    if (!session || session.endsAt <= this.world.now()) return null;
    return this.world.users.get(session.userId) ?? null;
  }

  open(userId: number): string {
    const token = `a${this.world.nextId()}`;
    this.access.set(token, { userId, endsAt: this.world.now() + accessLifetime });
    return token;
  }
}
