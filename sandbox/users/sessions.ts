import type { World } from '../world';
import { day, minute } from '../time';
import type { User } from './users';

declare module '../world' {
  interface World {
    readonly sessions: Sessions;
  }
}

const lifetimes = { access: 10 * minute, refresh: 90 * day };

interface Token {
  kind: keyof typeof lifetimes;
  userId: number;
  issuedAt: number;
}

/** Tokens say themselves whose they are and when they were issued; nothing is kept of them. */
export class Sessions {
  constructor(private readonly world: World) {}

  private issue(kind: Token['kind'], userId: number): string {
    const token: Token = { kind, userId, issuedAt: this.world.now() };
    return this.world.tokenSigner.sign(token);
  }

  private holder(kind: Token['kind'], sealed: string): User | null {
    const token = this.world.tokenSigner.verify(sealed) as Token | null;
    if (token?.kind !== kind) return null;
    const user = this.world.users.get(token.userId);
    if (!user || user.standing !== 'active') return null;
    const isExpired = token.issuedAt + lifetimes[kind] <= this.world.now();
    return isExpired || token.issuedAt < user.sessionsEnded[kind] ? null : user;
  }

  userOf(accessToken: string): User | null {
    return this.holder('access', accessToken);
  }

  open(userId: number): { accesstoken: string; refreshtoken: string } {
    return {
      accesstoken: this.issue('access', userId),
      refreshtoken: this.issue('refresh', userId),
    };
  }

  /** A new access token, or nothing if the session has ended. */
  refresh(refreshToken: string): string | null {
    const user = this.holder('refresh', refreshToken);
    return user && this.issue('access', user.id);
  }

  /** Access tokens run out now; with `refresh`, the session cannot be taken up again either. */
  end(user: User, refresh: boolean): void {
    // Tokens of this very millisecond are meant as well.
    const now = this.world.now() + 1;
    user.sessionsEnded = { access: now, refresh: refresh ? now : user.sessionsEnded.refresh };
  }
}
