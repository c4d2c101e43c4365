import { memo, useMemo } from 'react';
import { useSelector } from 'react-redux';

import type { RootState } from '../../../../core/store';
import { CreateOrJoinFooter } from './CreateOrJoinFooter';
import { createTileRows } from './createTileRows';
import { H2HLeagueTile } from './H2HLeagueTile';
import { LeagueCategoryHeader } from './LeagueCategoryHeader';
import { LeagueRows, type LeagueRow } from './LeagueRows';
import { refreshTab, type LeagueTab } from './leagueTab';

export const H2HLeaguesTab = memo(function H2HLeaguesTab({ tab }: { tab: LeagueTab }) {
  const { matchId, userId } = tab;
  const leagues = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.leaguesByMatchId[matchId]?.head_to_head,
  );
  const rows = useMemo((): LeagueRow[] => {
    if (!leagues?.length) return [];
    const header = (
      <LeagueCategoryHeader
        {...{ userId, matchId }}
        source={require('../../../../imagesv2/leagues/2squads.svg')}
        title="Head 2 Head"
        description="Winner Takes All"
      />
    );
    return [
      { key: 'header', type: 'header', content: header },
      ...createTileRows('tiles', leagues, tab, H2HLeagueTile),
    ];
  }, [leagues, tab, userId, matchId]);
  return (
    <LeagueRows
      rows={rows}
      onRefresh={() => refreshTab(tab, 'head_to_head')}
      footer={<CreateOrJoinFooter {...tab} />}
    />
  );
});
