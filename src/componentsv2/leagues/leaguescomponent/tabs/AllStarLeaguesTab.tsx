import { memo, useMemo } from 'react';
import { useSelector } from 'react-redux';

import type { RootState } from '../../../../core/store';
import { CreateOrJoinFooter } from './CreateOrJoinFooter';
import { LeagueCategoryHeader } from './LeagueCategoryHeader';
import { LeagueListItem } from './LeagueListItem';
import { LeagueRows, type LeagueRow } from './LeagueRows';
import { refreshTab, type LeagueTab } from './leagueTab';

export const AllStarLeaguesTab = memo(function AllStarLeaguesTab({ tab }: { tab: LeagueTab }) {
  const list = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.leaguesByMatchId[tab.matchId]?.all_star,
  );
  const rows = useMemo((): LeagueRow[] => {
    const leagues = (list ?? []).filter(
      ({ winning_amount: prize, winning_amount_splitup: splitup }) =>
        prize !== 'unlimited' && splitup && !splitup.is_mega_league,
    );
    if (leagues.length === 0) return [];
    // Without a league id: the new squad doesn't join the league immediately.
    const cardTab = { ...tab, showPickSquadModal: () => tab.showPickSquadModal() };
    const header = (
      <LeagueCategoryHeader
        backgroundColor="#5F24FF"
        source={require('../../../../imagesv2/leagues/all_star.svg')}
        title="AllStars"
        description="Multiple Winners"
      />
    );
    return [
      { key: 'header', type: 'header', content: header },
      ...leagues.map((league): LeagueRow => ({
        key: String(league.id),
        type: 'card',
        content: <LeagueListItem isPlain tab={cardTab} league={league} />,
      })),
    ];
  }, [list, tab]);
  return (
    <LeagueRows
      rows={rows}
      onRefresh={() => refreshTab(tab, 'all_star')}
      footer={<CreateOrJoinFooter hidesQuestion {...tab} />}
    />
  );
});
