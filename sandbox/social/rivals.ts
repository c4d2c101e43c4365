/*
 * Records who has asked whom to be a rival and what came of it. Each pair shares one `Relation`
 * object, stored under both users, so a change of status is seen from either side. `sendRequest`
 * creates a pending relation, `answerRequest` settles it in place, and `removeRival` deletes both
 * entries. `setRelation` writes a relation directly, without the checks of the others.
 */
import { refuse } from '../http';
import type { User } from '../users/users';
import type { World } from '../world';

/** Two users after one has sent a rival request. */
export interface Relation {
  readonly from: User;
  readonly to: User;
  status: 'Pending' | 'Accepted' | 'Rejected';
  updatedAt: number;
}

const otherOf = ({ from, to }: Relation, user: User): User => (from === user ? to : from);

export class Rivals {
  private readonly relations = new Map<User, Map<User, Relation>>();

  constructor(private readonly world: World) {}

  /**
   * Creates the inner map on first use. The reading methods use `relations.get` instead, so
   * looking somebody up stores nothing.
   */
  private relationsOf(user: User): Map<User, Relation> {
    const relations = this.relations.get(user) ?? new Map<User, Relation>();
    this.relations.set(user, relations);
    return relations;
  }

  between(one: User, other: User): Relation | undefined {
    return this.relations.get(one)?.get(other);
  }

  areRivals(one: User, other: User): boolean {
    return this.between(one, other)?.status === 'Accepted';
  }

  of(user: User): User[] {
    const relations = [...(this.relations.get(user)?.values() ?? [])];
    return relations
      .filter(({ status }) => status === 'Accepted')
      .map((relation) => otherOf(relation, user));
  }

  /** Open requests, newest first. */
  requestsTo(user: User): Relation[] {
    return [...(this.relations.get(user)?.values() ?? [])]
      .filter(({ to, status }) => to === user && status === 'Pending')
      .sort((a, b) => b.updatedAt - a.updatedAt);
  }

  /**
   * Counts requests in any status. An answer renews `updatedAt` too, so the time compared is that
   * of the last change.
   */
  hasSentRequestSince(user: User, time: number): boolean {
    const relations = [...(this.relations.get(user)?.values() ?? [])];
    return relations.some(({ from, updatedAt }) => from === user && updatedAt >= time);
  }

  setRelation(
    from: User,
    to: User,
    status: Relation['status'],
    updatedAt = this.world.now(),
  ): void {
    // Both maps must get the same object, since `answerRequest` changes it in place.
    const relation: Relation = { from, to, status, updatedAt };
    this.relationsOf(from).set(to, relation);
    this.relationsOf(to).set(from, relation);
  }

  sendRequest(from: User, to: User): void {
    const relation = this.between(from, to);
    if (from === to) refuse(400, 'Rival request', 'You cannot be your own rival.');
    if (relation?.status === 'Accepted') refuse(409, 'Rival request', 'You are rivals already.');
    if (relation?.status === 'Pending') {
      const text =
        relation.from === from ? 'Your request waits for an answer.' : 'Answer their request.';
      refuse(409, 'Rival request', text);
    }
    // Reached with no relation or a rejected one, which is replaced, so either user may ask again
    // after a rejection.
    this.setRelation(from, to, 'Pending');
  }

  answerRequest(user: User, from: User, status: 'Accepted' | 'Rejected'): void {
    const relation = this.between(user, from);
    // Only the receiver can answer, and only once. The sender gets the same 404 as for a request
    // that doesn't exist.
    if (relation?.status !== 'Pending' || relation.to !== user) {
      return refuse(404, 'Rival request', 'There is no request to answer.');
    }
    relation.status = status;
    relation.updatedAt = this.world.now();
  }

  removeRival(user: User, other: User): void {
    if (!this.areRivals(user, other)) refuse(404, 'Unfriend Rival', 'User is not your Rival');
    // With both sides removed, either user can send a new request later.
    this.relations.get(user)?.delete(other);
    this.relations.get(other)?.delete(user);
  }
}
