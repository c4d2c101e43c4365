import { day, minute } from '../time';
import type { World } from '../world';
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

/** Tokens contain the user's id and the time of issue, so the server stores none. */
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

  /** Returns a new access token, or null if the session has ended. */
  refresh(refreshToken: string): string | null {
    const user = this.holder('refresh', refreshToken);
    return user && this.issue('access', user.id);
  }

  /** Ends all access tokens, and with `refresh` also the refresh tokens. */
  end(user: User, refresh: boolean): void {
    // Includes tokens that were issued in this millisecond.
    const now = this.world.now() + 1;
    user.sessionsEnded = { access: now, refresh: refresh ? now : user.sessionsEnded.refresh };
  }
}
