import { sameId, type Id } from '../../../core/records/id';
import type { Player, Squad } from '../../../core/records/squad';
import type { SuperSubParams } from '../saving/superSubParams';

type BenchList = keyof SuperSubParams['allNonSelectedPlayers'];

interface BenchSection {
  title: string;
  role: string;
  tag: string;
  list: BenchList;
}

/** From whom a sport's supersub is chosen. */
export interface BenchRules {
  sportId: 1 | 3;
  sportType?: 'cricket';
  /** The storage key that says whether the supersub was explained already. */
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
  sportId: 3,
  introSeenKey: 'supersub',
  sections: [
    defineSection('Defender', 'Defender', 'DEF', 'defenders'),
    defineSection('All-rounder', 'All-Rounder', 'AR', 'allRounders'),
    defineSection('Raider', 'Raider', 'RD', 'raider'),
  ],
};

export const cricket: BenchRules = {
  sportId: 1,
  sportType: 'cricket',
  introSeenKey: 'cricketsupersub',
  sections: [
    defineSection('BATSMAN', 'Batsman', 'BAT', 'batsman'),
    defineSection('ALL-ROUNDER', 'All-Rounder', 'AR', 'allRounder'),
    defineSection('WICKET KEEPER', 'Wicket-Keeper', 'WK', 'wicketKeeper'),
    defineSection('BOWLER', 'Bowler', 'BOW', 'bowler'),
  ],
};

/** The supersub of the squad that is edited or copied, as long as he is still on the bench. */
export function getInitialSuperSub(
  { superSub, squadName = '' }: Partial<SuperSubParams>,
  mySquads: readonly Squad[] = [],
  bench: readonly Player[],
): Id | undefined {
  const [, number] = /^Squad (\d+)$/.exec(squadName) ?? [];
  const saved = mySquads[Number(number) - 1]?.super_sub_player;
  const id = superSub?.id ?? saved?.id;
  return bench.some((player) => sameId(player.id, id)) ? id : undefined;
}
