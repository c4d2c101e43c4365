import { toNumber } from '../../../../core/lists';
import type { League } from '../../../../core/records/league';

const names = {
  welcome: 'Welcome League',
  revival: 'Revival League',
  elastic: 'Elastic League',
  mega: 'Mega League',
  infinity: 'Infinity battle',
  super: 'Super League',
  all_star: 'AllStars',
  duel: 'Head to Head',
  threeWay: '3 Way Battle',
  fourWay: '4 Way Battle',
  sixWay: '6 Way Battle',
  double_your_money: 'Double Your Money',
  hit_a_four: 'Hit a Four',
  hit_a_six: 'Hit a Six',
};
const namesOnCodeCard: Partial<typeof names> = { mega: 'Mega Leagues', super: 'Superstar' };

export type LeagueKind = keyof typeof names;

const battles: Record<number, LeagueKind | undefined> = {
  2: 'duel',
  3: 'threeWay',
  4: 'fourWay',
  6: 'sixWay',
};

/** Ignores whether the league is elastic, for new users or with a revival. */
export function getBasicKind(league: League): LeagueKind | undefined {
  const { league_type: type, max_limit: limit, winning_amount_splitup: splitup } = league;
  switch (type) {
    case 'pyramid':
      if (limit === 'unlimited') return splitup?.is_mega_league ? undefined : 'infinity';
      return splitup?.is_mega_league ? 'mega' : 'super';
    case 'head_to_head':
      return battles[toNumber(limit)];
    case 'all_star':
    case 'double_your_money':
    case 'hit_a_four':
    case 'hit_a_six':
      return type;
    default:
      return undefined;
  }
}

/**
 * Returns the league's name and image. They can be of different kinds: a welcome league with a
 * revival has the image of a revival league.
 */
export function getLeagueNameAndPicture(
  league: League,
  onCodeCard = false,
): { name: string; picture: LeagueKind } | undefined {
  const { league_type: type, winning_amount_splitup: splitup = {} } = league;
  const isElastic = !!splitup.is_expandable && !onCodeCard;
  const kind = getBasicKind(league);

  const getPictureKind = (): LeagueKind | undefined => {
    if (splitup.revival_league) return 'revival';
    if (isElastic) return 'elastic';
    return splitup.new_user_league ? 'welcome' : kind;
  };
  const getNameKind = (): LeagueKind | undefined => {
    if (splitup.new_user_league) return 'welcome';
    if (type === 'pyramid' && splitup.revival_league) return 'revival';
    return type === 'pyramid' && isElastic ? 'elastic' : kind;
  };
  const [picture, nameKind] = [getPictureKind(), getNameKind()];
  if (!picture || !nameKind) return undefined;
  return { picture, name: (onCodeCard && namesOnCodeCard[nameKind]) || names[nameKind] };
}
