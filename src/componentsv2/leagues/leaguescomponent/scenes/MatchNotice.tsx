import { useState } from 'react';
import { useSelector } from 'react-redux';

import type { Id } from '../../../../core/records/id';
import type { RootState } from '../../../../core/store';
import { useHasLittleHeight } from '../../../../ui/hooks/useHasLittleHeight';
import { useLineupWarnings } from '../../../../ui/hooks/useLineupWarnings';
import { AnnouncementBar } from '../../../../ui/overlays/AnnouncementBar';
import { OfferDetailModal } from '../../../../ui/overlays/OfferDetailModal';

interface MatchNoticeProps {
  matchId: Id;
  tabPhase: string;
  showSquads: () => void;
}

/**
 * Shows the match's announcement, or a warning about lineups. It is at the bottom since it loads
 * late, and must not move what the user reads or taps.
 */
export function MatchNotice({ matchId, tabPhase, showSquads }: MatchNoticeProps) {
  const { announcement, announcement_details: details } =
    useSelector(
      ({ leaguesReducer }: RootState) => leaguesReducer.matchData[matchId]?.matchDetails,
    ) ?? {};
  const squads = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.squadsByMatchId[matchId]?.squads,
  );
  const getWarning = useLineupWarnings(matchId);
  const [isOpen, setOpen] = useState(false);

  // The tabs need the space.
  if (useHasLittleHeight()) return null;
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
  if (tabPhase === 'mysquads' || !squads?.some((squad) => getWarning(squad)?.isFinal)) return null;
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
