import { memo, useMemo } from 'react';
import { useSelector } from 'react-redux';

import type { RootState } from '../../../../core/store';
import { CreateOrJoinFooter } from '../tabs/CreateOrJoinFooter';
import { LeagueCategoryHeader } from '../tabs/LeagueCategoryHeader';
import { LeagueRows, type LeagueRow } from '../tabs/LeagueRows';
import { refreshTab, type LeagueTab } from '../tabs/leagueTab';
import { LeagueCardRival } from './LeagueCardRival';

export const RivalLeaguesTab = memo(function RivalLeaguesTab({ tab }: { tab: LeagueTab }) {
  const { matchId, userId } = tab;
  const leagues = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.privateLeaguesByMatchId[matchId],
  );
  const rows = useMemo((): LeagueRow[] => {
    const header = (
      <LeagueCategoryHeader
        {...{ userId, matchId }}
        source={require('../../../../imagesv2/leagues/rival_leagues.svg')}
        title="Rival Leagues"
        description="Multiple Winners"
      />
    );
    return [
      { key: 'header', type: 'header', content: header },
      ...(leagues ?? []).map((league): LeagueRow => ({
        key: String(league.id),
        type: 'card',
        content: <LeagueCardRival noIcon {...tab} league={league} />,
      })),
    ];
  }, [leagues, tab, userId, matchId]);
  if (!leagues) return null;
  return (
    <LeagueRows
      rows={rows}
      onRefresh={() => refreshTab(tab, 'rival_leagues')}
      footer={<CreateOrJoinFooter {...tab} />}
    />
  );
});
