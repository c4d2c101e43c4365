import { useContext, useState } from 'react';

import { notLoadedToast } from '../../../api/toast';
import { areLineupsAnnounced } from '../../../core/lineups';
import { disambiguateNames } from '../../../core/players';
import type { Player } from '../../../core/records/squad';
import { appStorage, storeData } from '../../../core/storage';
import { store } from '../../../core/store';
import { withTimeout } from '../../../core/withTimeout';
import { usePending } from '../../../ui/usePending';
import { teamAtMinimum } from '../rules/teams';
import { SquadContext } from '../selection/SquadContext';
import { NotInLineupsSheet } from './NotInLineupsSheet';
import { picksOutsideLineup } from './picksOutsideLineup';
import { ProceedButton } from './ProceedButton';
import { mayHaveLineups, type SquadMatch } from './squadMatch';
import { SupersubWarningModal } from './SupersubWarningModal';

interface ProceedProps {
  squadMatch: SquadMatch;
  isTour: boolean;
  /** Brings the lineup, if it is out. */
  loadPlayers: () => Promise<unknown>;
}

/** Nobody waits longer for a lineup that may not be out. */
const PATIENCE = 1500;

const WARNING_OFF = 'cricketsupersubwarning';
const isWarningOff = async (): Promise<boolean> =>
  (await appStorage.get(WARNING_OFF).catch(() => null)) !== null;

/** The way to the captain, with what the user should know before it. */
export function Proceed({ squadMatch, isTour, loadPlayers }: ProceedProps) {
  const { matchId, match, players, teamA, teamB } = squadMatch;
  const squad = useContext(SquadContext);
  const [superSubWarning, setSuperSubWarning] = useState<string>();
  const [sittingOut, setSittingOut] = useState<readonly Player[]>([]);

  const justLoaded = () => {
    const { matchData, squadsByMatchId } = store.getState().leaguesReducer;
    return { record: matchData[matchId], everybody: squadsByMatchId[matchId]?.players };
  };

  const proceedToPickCaptain = () => {
    const { record, everybody = [] } = justLoaded();
    const outside = record?.playing_xi_added
      ? picksOutsideLineup(squad.getState(), disambiguateNames(everybody))
      : [];
    if (outside.length > 0) setSittingOut(outside);
    else squad.dispatch({ type: 'chooseCaptain' });
  };

  const [isLooking, proceed] = usePending(async () => {
    const { picks, teams, rules } = squad.getState();
    const areKnown = !!match?.playing_xi_added && areLineupsAnnounced(players);
    // The record tells by which rules the match is played, the players who can be captain.
    if (!match || !players) await loadPlayers();
    else if (rules.sport !== 'football' && !areKnown && mayHaveLineups(squadMatch)) {
      await withTimeout(loadPlayers(), PATIENCE);
    }
    const { record, everybody } = justLoaded();
    if (!record || !everybody) {
      store.dispatch(notLoadedToast('The match'));
      return;
    }
    const team = rules.isImpact ? teamAtMinimum(teams, [teamA, teamB]) : undefined;
    const isWarned = !!team && !(await isWarningOff());
    // Whoever has gone back or given up a player in the meantime is not led on.
    const now = squad.getState();
    if (now.picks !== picks || now.alert) return;
    if (isWarned) setSuperSubWarning(team);
    else proceedToPickCaptain();
  });

  const endWarning = (isOver: boolean) => {
    setSuperSubWarning(undefined);
    if (isOver) void storeData(WARNING_OFF, 'true');
  };

  return (
    <>
      <ProceedButton isTour={isTour} isLooking={isLooking} onPress={proceed} />
      {superSubWarning && (
        <SupersubWarningModal
          teamName={superSubWarning}
          ssWarningCancelAction={endWarning}
          ssWarningConfirmAction={(isOver) => {
            endWarning(isOver);
            proceedToPickCaptain();
          }}
        />
      )}
      <NotInLineupsSheet
        playersList={sittingOut}
        isCricket={squad.getState().rules.sport === 'cricket'}
        onClose={() => setSittingOut([])}
        onContinue={() => {
          setSittingOut([]);
          squad.dispatch({ type: 'chooseCaptain', keepsPreview: true });
        }}
      />
    </>
  );
}
