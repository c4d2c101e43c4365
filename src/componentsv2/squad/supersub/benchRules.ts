/*
 * Describes the supersub bench of each sport as data and finds the player that is chosen at first.
 * A screen takes one of the two rule sets, draws its sections in order and needs no branches for
 * the roles of a sport.
 */
import { CRICKET, KABADDI } from '../../../core/matches/sports';
import { sameId, type Id } from '../../../core/records/id';
import type { Player, Squad } from '../../../core/records/squad';
import type { SuperSubParams } from '../saving/superSubParams';

type BenchList = keyof SuperSubParams['allNonSelectedPlayers'];

interface BenchSection {
  title: string;
  role: string;
  tag: string;
  /**
   * Names the list in the navigation params, whereas `role` is the key of the same players once
   * they are sorted. The two are spelled differently, as in 'raider' and 'Raider'.
   */
  list: BenchList;
}

export interface BenchRules {
  sportId: typeof CRICKET | typeof KABADDI;
  /**
   * Left out for kabaddi, which turns off the last match marks and the save hint.
   */
  sportType?: 'cricket';
  /** The storage key that is set once the supersub has been explained. */
  introSeenKey: string;
  sections: readonly BenchSection[];
}

const defineSection = (
  title: string,
  role: string,
  tag: string,
  list: BenchList,
): BenchSection => ({
  title,
  role,
  tag,
  list,
});

export const kabaddi: BenchRules = {
  sportId: KABADDI,
  introSeenKey: 'supersub',
  sections: [
    defineSection('Defender', 'Defender', 'DEF', 'defenders'),
    defineSection('All-rounder', 'All-Rounder', 'AR', 'allRounders'),
    defineSection('Raider', 'Raider', 'RD', 'raider'),
  ],
};

export const cricket: BenchRules = {
  sportId: CRICKET,
  sportType: 'cricket',
  introSeenKey: 'cricketsupersub',
  sections: [
    defineSection('BATSMAN', 'Batsman', 'BAT', 'batsman'),
    defineSection('ALL-ROUNDER', 'All-Rounder', 'AR', 'allRounder'),
    defineSection('WICKET KEEPER', 'Wicket-Keeper', 'WK', 'wicketKeeper'),
    defineSection('BOWLER', 'Bowler', 'BOW', 'bowler'),
  ],
};

/** Returns the supersub of the edited or copied squad, if that player is still on the bench. */
export function getInitialSuperSub(
  { superSub, squadName = '' }: Partial<SuperSubParams>,
  mySquads: readonly Squad[] = [],
  bench: readonly Player[],
): Id | undefined {
  // "Squad 2" gives '2' and so index 1. Any other name gives NaN, which finds no squad.
  const [, number] = /^Squad (\d+)$/.exec(squadName) ?? [];
  const saved = mySquads[Number(number) - 1]?.super_sub_player;
  // The passed supersub takes precedence. If that player has left the bench, the result is
  // undefined, without a fallback to the saved one.
  const id = superSub?.id ?? saved?.id;
  return bench.some((player) => sameId(player.id, id)) ? id : undefined;
}
