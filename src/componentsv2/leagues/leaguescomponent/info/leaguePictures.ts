import type { LeagueKind } from './leagueKind';

export const leaguePictures: Record<LeagueKind, number> = {
  welcome: require('../../../../imagesv2/leagues/welcome_league.svg'),
  revival: require('../../../../imagesv2/leagues/revive_league.svg'),
  elastic: require('../../../../imagesv2/leagues/elastic_icon.svg'),
  mega: require('../../../../imagesv2/leagues/mega_contests.svg'),
  infinity: require('../../../../imagesv2/leagues/infinity_battle.svg'),
  super: require('../../../../imagesv2/leagues/pyramid_small.svg'),
  all_star: require('../../../../imagesv2/leagues/all_star.svg'),
  duel: require('../../../../imagesv2/leagues/2squads.svg'),
  threeWay: require('../../../../imagesv2/leagues/3squads.svg'),
  fourWay: require('../../../../imagesv2/leagues/4squads.svg'),
  sixWay: require('../../../../imagesv2/leagues/6squads.svg'),
  double_your_money: require('../../../../imagesv2/leagues/double_your_money_small.svg'),
  hit_a_four: require('../../../../imagesv2/leagues/hit_a_four_small.svg'),
  hit_a_six: require('../../../../imagesv2/leagues/hit_a_six_small.svg'),
};
