import { useMemo } from 'react';

import type { Id } from '../../../core/records/id';
import { CricketGroundView } from '../ground/CricketGroundView';
import { FootballGroundView } from '../ground/FootballGroundView';
import { KabaddiGroundView } from '../ground/KabaddiGroundView';
import { getAllPicks } from '../rules/picks';
import { useSquad, useSquadDispatch } from '../selection/SquadContext';

interface SquadOnGroundProps {
  matchId: Id;
  squadName: string;
  onRole: (tab: number) => void;
}

const grounds = {
  cricket: CricketGroundView,
  football: FootballGroundView,
  kabaddi: KabaddiGroundView,
};

/** A tap on an open slot returns to the players of its role. */
export function SquadOnGround({ matchId, squadName, onRole }: SquadOnGroundProps) {
  const picks = useSquad((squad) => squad.picks);
  const players = useMemo(() => getAllPicks(picks), [picks]);
  const superSubId = useSquad(({ selectedSuperSub }) => selectedSuperSub?.id);
  const { sport, isImpact } = useSquad(({ rules }) => rules);
  const dispatch = useSquadDispatch();
  const GroundView = grounds[sport];
  return (
    <GroundView
      screen="PickSquad"
      {...{ players, matchId, squadName, superSubId }}
      isCricketSuperSub={isImpact}
      openRole={(tab) => {
        onRole(tab);
        dispatch({ type: 'setPreview', isPreview: false });
      }}
    />
  );
}
