import { memo, useMemo } from 'react';
import { useSelector } from 'react-redux';

import { orderBy, toNumber } from '../../../../core/lists';
import type { RootState } from '../../../../core/store';
import { CollapsibleTiles, type TileSection } from './CollapsibleTiles';
import type { LeagueTab } from './leagueTab';
import { MultiplierLeagueTile } from './MultiplierLeagueTile';

const multipliers = [
  {
    kind: 'double_your_money',
    title: 'Double Your Money ',
    subTitle: 'Top 40% Winners',
    backgroundColor: '#673AB7',
    image: require('../../../../imagesv2/leagues/double_your_money_small.svg'),
  },
  {
    kind: 'hit_a_four',
    title: 'Hit a Four',
    subTitle: 'Top 20% Winners',
    backgroundColor: '#AC2EE2',
    image: require('../../../../imagesv2/leagues/hit_a_four_small.svg'),
  },
  {
    kind: 'hit_a_six',
    title: 'Hit a Six',
    subTitle: 'Top 13.3% Winners',
    backgroundColor: '#E22EA6',
    image: require('../../../../imagesv2/leagues/hit_a_six_small.svg'),
  },
];

/** Leagues that pay a fixed multiple of their entry fee. */
export const MultiplierLeaguesTab = memo(function MultiplierLeaguesTab(props: { tab: LeagueTab }) {
  const { tab } = props;
  const list = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.leaguesByMatchId[tab.matchId]?.multiplier,
  );
  const sections = useMemo(
    () =>
      multipliers
        .map(({ kind, ...heading }): TileSection => {
          const leagues = (list ?? []).filter(({ league_type: type }) => type === kind);
          return { ...heading, leagues: orderBy(leagues, (one) => toNumber(one.entry_fee), true) };
        })
        .filter(({ leagues }) => leagues.length > 0),
    [list],
  );
  return (
    <CollapsibleTiles {...{ tab, sections }} category="multiplier" Tile={MultiplierLeagueTile} />
  );
});
