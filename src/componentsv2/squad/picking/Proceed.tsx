import { useContext, useState } from 'react';

import { notLoadedToast } from '../../../api/toast';
import { withTimeout } from '../../../core/async/withTimeout';
import { areLineupsAnnounced } from '../../../core/matches/lineups';
import { disambiguateNames } from '../../../core/matches/players';
import type { Player } from '../../../core/records/squad';
import { appStorage, storeData } from '../../../core/storage/storage';
import { store } from '../../../core/store';
import { usePending } from '../../../ui/hooks/usePending';
import { findTeamAtMinimum } from '../rules/teams';
import { SquadContext } from '../selection/SquadContext';
import { findPicksOutsideLineup } from './findPicksOutsideLineup';
import { NotInLineupsSheet } from './NotInLineupsSheet';
import { ProceedButton } from './ProceedButton';
import { SupersubWarningModal } from './SupersubWarningModal';
import { mayHaveLineups, type SquadMatch } from './useSquadMatch';

interface ProceedProps {
  squadMatch: SquadMatch;
  isTour: boolean;
  /** Also loads the lineups if they are announced. */
  loadPlayers: () => Promise<unknown>;
}

/** In ms. After that, the user continues without lineups. */
const LINEUP_TIMEOUT = 1500;

const WARNING_HIDDEN_KEY = 'cricketsupersubwarning';
const readWarningHidden = async (): Promise<boolean> =>
  (await appStorage.get(WARNING_HIDDEN_KEY)) !== null;

export function Proceed({ squadMatch, isTour, loadPlayers }: ProceedProps) {
  const { matchId, match, players, teamA, teamB } = squadMatch;
  const squad = useContext(SquadContext);
  const [superSubWarning, setSuperSubWarning] = useState<string>();
  const [notInLineups, setNotInLineups] = useState<readonly Player[]>([]);

  const readLoadedMatch = () => {
    const { matchData, squadsByMatchId } = store.getState().leaguesReducer;
    return { record: matchData[matchId], everybody: squadsByMatchId[matchId]?.players };
  };

  const proceedToPickCaptain = () => {
    const { record, everybody = [] } = readLoadedMatch();
    const picksOutside = record?.playing_xi_added
      ? findPicksOutsideLineup(squad.getState(), disambiguateNames(everybody))
      : [];
    if (picksOutside.length > 0) setNotInLineups(picksOutside);
    else squad.dispatch({ type: 'chooseCaptain' });
  };

  const [isLoading, proceed] = usePending(async () => {
    const { picks, teams, rules } = squad.getState();
    const areLineupsLoaded = !!match?.playing_xi_added && areLineupsAnnounced(players);
    // The next step needs the players, and the match for its rules.
    if (!match || !players) await loadPlayers();
    else if (rules.sport !== 'football' && !areLineupsLoaded && mayHaveLineups(squadMatch)) {
      await withTimeout(loadPlayers(), LINEUP_TIMEOUT);
    }
    const { record, everybody } = readLoadedMatch();
    if (!record || !everybody) {
      store.dispatch(notLoadedToast('The match'));
      return;
    }
    const team = rules.isImpact ? findTeamAtMinimum(teams, [teamA, teamB]) : undefined;
    const needsWarning = !!team && !(await readWarningHidden());
    // The user may have gone back or removed a player since the tap.
    const current = squad.getState();
    if (current.picks !== picks || current.alert) return;
    if (needsWarning) setSuperSubWarning(team);
    else proceedToPickCaptain();
  });

  const endWarning = (dontShowAgain: boolean) => {
    setSuperSubWarning(undefined);
    if (dontShowAgain) void storeData(WARNING_HIDDEN_KEY, 'true');
  };

  return (
    <>
      <ProceedButton isTour={isTour} isLoading={isLoading} onPress={proceed} />
      {superSubWarning && (
        <SupersubWarningModal
          teamName={superSubWarning}
          ssWarningCancelAction={endWarning}
          ssWarningConfirmAction={(dontShowAgain) => {
            endWarning(dontShowAgain);
            proceedToPickCaptain();
          }}
        />
      )}
      <NotInLineupsSheet
        playersList={notInLineups}
        isCricket={squad.getState().rules.sport === 'cricket'}
        onClose={() => setNotInLineups([])}
        onContinue={() => {
          setNotInLineups([]);
          squad.dispatch({ type: 'chooseCaptain', keepsPreview: true });
        }}
      />
    </>
  );
}
