import { useState } from 'react';
import { useSelector } from 'react-redux';

import { isLineupCorrect, isWholeLineup } from '../../../../core/lineups';
import type { Id } from '../../../../core/records/id';
import type { RootState } from '../../../../core/store';
import type { LeaguesState } from '../../../../core/store/leaguesState';
import { AnnouncementBar } from '../../../../ui/AnnouncementBar';
import { OfferDetailModal } from '../../../../ui/OfferDetailModal';

interface MatchNewsProps {
  matchId: Id;
  tabPhase: string;
  showSquads: () => void;
}

/** Both teams' lineups are complete and official, and leave out somebody whom the user has picked. */
function missesLineup(state: LeaguesState, matchId: Id): boolean {
  const { match_status, playing_xi_added, is_unconfirmed_xi, sportId } =
    state.matchData[matchId] ?? {};
  const { squads = [], players = [] } = state.squadsByMatchId[matchId] ?? {};
  return (
    match_status === 'upcoming' &&
    !!playing_xi_added &&
    !is_unconfirmed_xi &&
    isWholeLineup(players.filter(({ is_playing }) => is_playing).length, Number(sportId) === 3) &&
    // The store's own answer may be about another match.
    !isLineupCorrect(squads, players)
  );
}

/**
 * What the user should know of the match, or do about it. It comes late, and so at the lower edge: what
 * is being read or pressed above it stays where it is.
 */
export function MatchNews({ matchId, tabPhase, showSquads }: MatchNewsProps) {
  const { announcement, announcement_details: details } =
    useSelector(
      ({ leaguesReducer }: RootState) => leaguesReducer.matchData[matchId]?.matchDetails,
    ) ?? {};
  const isOvertaken = useSelector((state: RootState) =>
    missesLineup(state.leaguesReducer, matchId),
  );
  const [isOpen, setOpen] = useState(false);

  if (announcement && details) {
    return (
      <>
        <AnnouncementBar
          infoicon
          icon
          description={announcement}
          showAnnouncementModal={() => setOpen(true)}
        />
        {isOpen && (
          <OfferDetailModal
            fromLeagues
            bannerData={details}
            hideModal={() => setTimeout(() => setOpen(false), 300)}
          />
        )}
      </>
    );
  }
  if (!isOvertaken || tabPhase === 'mysquads') return null;
  return (
    <AnnouncementBar
      infoicon
      icon
      from="lineups"
      description={'Some players in your squad are not in Lineups.\nPlease check again'}
      showAnnouncementModal={showSquads}
    />
  );
}
