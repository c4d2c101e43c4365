/*
 * Pays the club prizes of each finished match once: catchUp picks out matches that have ended
 * since the last call, pay goes through the club standings, and give books the prize for each
 * member who scored.
 */
import { bestPoints, clubStandings } from '../matches/leaderboards';
import type { LiveMatch } from '../matches/match';
import type { User } from '../users/users';
import { bonusNote, changeGlimmo } from '../wallet/bonuses';
import type { World } from '../world';

/** After each match, rewards members of the best clubs who have played. */
export class ClubPrizes {
  private readonly paid: Set<LiveMatch>;

  /** Earlier matches are paid already. */
  constructor(private readonly world: World) {
    this.paid = new Set(world.matches.matches.filter(({ isOver }) => isOver));
  }

  catchUp(): void {
    for (const match of this.world.matches.matches) {
      if (!match.isOver || this.paid.has(match)) continue;
      // Marked before paying, so that a match is not paid twice even if a payment throws halfway.
      this.paid.add(match);
      this.pay(match);
    }
  }

  private pay(match: LiveMatch): void {
    const { clubs } = this.world.social;
    for (const { club_id, winning_details: prize } of clubStandings(
      match,
      clubs.allIncludingDissolved(),
    )) {
      if (!prize) continue;
      // A dissolved club keeps its last member in this list, so that member is still paid.
      const members = clubs.allIncludingDissolved().find(({ id }) => id === club_id)?.members ?? [];
      for (const member of members) {
        // Each scoring member gets the full amount, not a share of it.
        if (bestPoints(match, member) > 0) this.give(member, prize);
      }
    }
  }

  private give(user: User, { amount, type }: { amount: number; type: string }): void {
    const { ledger, users } = this.world;
    if (type === 'xp') users.earnXp(user, amount);
    if (type === 'bonus') ledger.credit(user.id, 'bonus', amount, bonusNote('Club Battle'));
    if (type === 'glimmo') changeGlimmo(this.world, user, amount, 'Club Battle');
  }
}
