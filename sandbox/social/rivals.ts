import { refuse } from '../http';
import type { User } from '../users/users';
import type { World } from '../world';

/** What stands between two users since one of them asked. */
export interface Tie {
  readonly from: User;
  readonly to: User;
  status: 'Pending' | 'Accepted' | 'Rejected';
  updatedAt: number;
}

const otherOf = ({ from, to }: Tie, user: User): User => (from === user ? to : from);

export class Rivals {
  private readonly ties = new Map<User, Map<User, Tie>>();

  constructor(private readonly world: World) {}

  private tiesOf(user: User): Map<User, Tie> {
    const ties = this.ties.get(user) ?? new Map<User, Tie>();
    this.ties.set(user, ties);
    return ties;
  }

  between(one: User, other: User): Tie | undefined {
    return this.ties.get(one)?.get(other);
  }

  areRivals(one: User, other: User): boolean {
    return this.between(one, other)?.status === 'Accepted';
  }

  of(user: User): User[] {
    const ties = [...(this.ties.get(user)?.values() ?? [])];
    return ties.filter(({ status }) => status === 'Accepted').map((tie) => otherOf(tie, user));
  }

  /** Who waits for this user's answer, the latest first. */
  requestsTo(user: User): Tie[] {
    return [...(this.ties.get(user)?.values() ?? [])]
      .filter(({ to, status }) => to === user && status === 'Pending')
      .sort((a, b) => b.updatedAt - a.updatedAt);
  }

  hasAskedSince(user: User, time: number): boolean {
    const ties = [...(this.ties.get(user)?.values() ?? [])];
    return ties.some(({ from, updatedAt }) => from === user && updatedAt >= time);
  }

  tie(from: User, to: User, status: Tie['status'], updatedAt = this.world.now()): void {
    const tie: Tie = { from, to, status, updatedAt };
    this.tiesOf(from).set(to, tie);
    this.tiesOf(to).set(from, tie);
  }

  ask(from: User, to: User): void {
    const tie = this.between(from, to);
    if (from === to) refuse(400, 'Rival request', 'You cannot be your own rival.');
    if (tie?.status === 'Accepted') refuse(409, 'Rival request', 'You are rivals already.');
    if (tie?.status === 'Pending') {
      const text =
        tie.from === from ? 'Your request waits for an answer.' : 'Answer their request.';
      refuse(409, 'Rival request', text);
    }
    this.tie(from, to, 'Pending');
  }

  answer(user: User, from: User, status: 'Accepted' | 'Rejected'): void {
    const tie = this.between(user, from);
    if (tie?.status !== 'Pending' || tie.to !== user) {
      return refuse(404, 'Rival request', 'There is no request to answer.');
    }
    tie.status = status;
    tie.updatedAt = this.world.now();
  }

  part(user: User, other: User): void {
    if (!this.areRivals(user, other)) refuse(404, 'Unfriend Rival', 'User is not your Rival');
    this.ties.get(user)?.delete(other);
    this.ties.get(other)?.delete(user);
  }
}
