import { memo, useMemo } from 'react';
import { useSelector } from 'react-redux';

import type { RootState } from '../../../../core/store';
import { CollapsibleTiles, type TileSection } from './CollapsibleTiles';
import { H2HLeagueTile } from './H2HLeagueTile';
import type { LeagueTab } from './leagueTab';

const subTitle = 'Winner Takes All';

const battles = [
  {
    slots: 3,
    title: '3 Way Battle',
    subTitle,
    image: require('../../../../imagesv2/leagues/3squads.svg'),
  },
  {
    slots: 4,
    title: '4 Way Battle',
    subTitle,
    image: require('../../../../imagesv2/leagues/4squads.svg'),
  },
  {
    slots: 6,
    title: '6 Way Battle',
    subTitle,
    image: require('../../../../imagesv2/leagues/6squads.svg'),
  },
];

export const BattleLeaguesTab = memo(function BattleLeaguesTab({ tab }: { tab: LeagueTab }) {
  const list = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.leaguesByMatchId[tab.matchId]?.battles,
  );
  const sections = useMemo(
    () =>
      battles
        .map(({ slots, ...heading }): TileSection => ({
          ...heading,
          leagues: (list ?? []).filter(({ max_limit: limit }) => Number(limit) === slots),
        }))
        .filter(({ leagues }) => leagues.length > 0),
    [list],
  );
  return <CollapsibleTiles {...{ tab, sections }} category="battles" Tile={H2HLeagueTile} />;
});
