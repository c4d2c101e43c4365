import { useContext, useState } from 'react';

import type { Player } from '../../../core/records/squad';
import { appStorage, storeData } from '../../../core/storage';
import { teamAtMinimum } from '../rules/teams';
import { SquadContext } from '../selection/SquadContext';
import { NotInLineupsSheet } from './NotInLineupsSheet';
import { picksOutsideLineup } from './picksOutsideLineup';
import { ProceedButton } from './ProceedButton';
import type { SquadMatch } from './squadMatch';
import { SupersubWarningModal } from './SupersubWarningModal';

interface ProceedProps {
  squadMatch: SquadMatch;
  isTour: boolean;
}

const WARNING_OFF = 'cricketsupersubwarning';
const isWarningOff = async (): Promise<boolean> =>
  (await appStorage.get(WARNING_OFF).catch(() => null)) !== null;

/** The way to the captain, with what the user should know before it. */
export function Proceed({ squadMatch, isTour }: ProceedProps) {
  const { match, players, teamA, teamB } = squadMatch;
  const squad = useContext(SquadContext);
  const [superSubWarning, setSuperSubWarning] = useState<string>();
  const [sittingOut, setSittingOut] = useState<readonly Player[]>([]);

  const proceedToPickCaptain = () => {
    const outside = match?.playing_xi_added ? picksOutsideLineup(squad.getState(), players) : [];
    if (outside.length > 0) setSittingOut(outside);
    else squad.dispatch({ type: 'chooseCaptain' });
  };

  const proceed = async () => {
    const { teams, rules } = squad.getState();
    const team = rules.isImpact ? teamAtMinimum(teams, [teamA, teamB]) : undefined;
    if (team && !(await isWarningOff())) setSuperSubWarning(team);
    else proceedToPickCaptain();
  };

  const endWarning = (isOver: boolean) => {
    setSuperSubWarning(undefined);
    if (isOver) void storeData(WARNING_OFF, 'true');
  };

  return (
    <>
      <ProceedButton isTour={isTour} onPress={() => void proceed()} />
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
