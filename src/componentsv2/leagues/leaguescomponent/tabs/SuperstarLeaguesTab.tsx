import { memo, useMemo } from 'react';
import { useSelector } from 'react-redux';

import { isClearedByAadhaar } from '../../../../core/paidPlay';
import type { LeagueOffer } from '../../../../core/records/offers';
import type { RootState } from '../../../../core/store';
import { ContestBanner } from './ContestBanner';
import { LeagueCategoryHeader } from './LeagueCategoryHeader';
import { LeagueDoors } from './LeagueDoors';
import { LeagueRows, type LeagueRow } from './LeagueRows';
import { refreshTab, type LeagueTab } from './leagueTab';
import { ListedLeague } from './ListedLeague';
import { superstarPage } from './superstarSections';

interface SuperstarLeaguesTabProps {
  tab: LeagueTab;
  leagueOffer?: LeagueOffer;
}

/** The big leagues with many winners, by their themes. */
export const SuperstarLeaguesTab = memo(function SuperstarLeaguesTab(
  props: SuperstarLeaguesTabProps,
) {
  const { tab, leagueOffer } = props;
  const { matchId, userId } = tab;
  const leagues = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.leaguesByMatchId[matchId]?.pyramid,
  );
  const isTour = useSelector((state: RootState) => state.userReducer.tooltipCoachMarkStatus);
  const isRestricted = useSelector(
    ({ userReducer }: RootState) => !isClearedByAadhaar(userReducer),
  );

  const rows = useMemo(
    () =>
      superstarPage(leagues ?? [], { isRestricted, isTour }).flatMap((part, place): LeagueRow[] => {
        if (part === 'banner') {
          const banner = <ContestBanner fromLeague userId={userId} />;
          return [{ key: `banner ${place}`, type: 'banner', content: banner }];
        }
        const { leagues: held, ...heading } = part;
        const offer = heading.title === 'Elastic League' ? leagueOffer : undefined;
        return [
          {
            key: heading.description + heading.title,
            type: 'header',
            content: <LeagueCategoryHeader {...heading} {...{ userId, matchId }} />,
          },
          ...held.map((league): LeagueRow => ({
            key: `${heading.title} ${league.id}`,
            type: 'card',
            content: <ListedLeague {...{ league, tab }} leagueOffer={offer} />,
          })),
        ];
      }),
    [leagues, isRestricted, isTour, tab, leagueOffer, userId, matchId],
  );
  return (
    <LeagueRows
      rows={rows}
      onRefresh={() => refreshTab(tab, 'pyramid')}
      end={isTour ? <></> : <LeagueDoors asksForProfile {...tab} />}
      room={isRestricted ? 100 : 0}
    />
  );
});
