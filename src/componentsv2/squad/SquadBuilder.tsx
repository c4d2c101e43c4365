/*
 * Runs the building of a squad, from picking players to choosing a captain and saving. Match data
 * comes from the reducers and the picks from the squad store, whose captain state decides which of
 * the two steps is on screen. Hooks load what is missing and refresh it when the connection
 * returns. The header, the back button and the alert share one function for going back.
 */
import { useEffect, useEffectEvent } from 'react';

import { areLineupsDue } from '../../core/matches/areLineupsDue';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { useBackButton } from '../../ui/hooks/useBackButton';
import { useEnsureLoaded } from '../../ui/hooks/useEnsureLoaded';
import { useIsConnected } from '../../ui/hooks/useIsConnected';
import { useLoadLineups } from '../../ui/hooks/useLoadLineups';
import { useUnsavedChangesGuard } from '../../ui/hooks/useUnsavedChangesGuard';
import { Container } from '../../ui/layout/Container';
import { ScreenToast } from '../../ui/overlays/ScreenToast';
import { TooltipStepHeader } from '../../ui/tour/TooltipStepHeader';
import { CaptainPicker } from './captain/CaptainPicker';
import { BuilderHeader } from './picking/BuilderHeader';
import { MatchStartedNotice } from './picking/MatchStartedNotice';
import { PickingStep } from './picking/PickingStep';
import { PoorBroadcastNotice } from './picking/PoorBroadcastNotice';
import { SquadAlert } from './picking/SquadAlert';
import { useDropDepartedPlayers } from './picking/useDropDepartedPlayers';
import { useFirstVisitHints } from './picking/useFirstVisitHints';
import { usePicking } from './picking/usePicking';
import { useSquadMatch } from './picking/useSquadMatch';
import type { PickSquadParams } from './rules/pickSquadParams';
import { useSaveSquad } from './saving/useSaveSquad';
import { useSquad } from './selection/SquadContext';
import { canLeaveOnBack, hasUnsavedPicks } from './selection/squadReducer';
import type { SquadStore } from './selection/squadStore';
import { usePlayerStats } from './stats/usePlayerStats';

interface SquadBuilderProps extends LeagueScreenProps<PickSquadParams> {
  squad: SquadStore;
}

export function SquadBuilder(props: SquadBuilderProps) {
  const { squad, navigation, actions, leaguesReducer, userReducer } = props;
  const { playerStatsShow: isStatsOpen } = props.commonReducer;
  const params = navigation.state.params ?? {};
  const { matchId = '', isEdit = false } = params;
  const isTour = userReducer.tooltipCoachMarkStatus;
  const userId = userReducer.userData.id;

  const squadMatch = useSquadMatch(leaguesReducer, matchId);
  const { match, players, mySquads } = squadMatch;
  const matchDate = match?.date;
  // With three saved squads the default is "Squad 4". Until the list has loaded it is plain
  // "Squad", and an empty name in the params also falls back to it.
  const defaultName = mySquads ? `Squad ${mySquads.length + 1}` : 'Squad';
  const squadName = params.squadName || defaultName;

  const captainState = useSquad((state) => state.captainState);
  const leaveGuard = useUnsavedChangesGuard(useSquad(hasUnsavedPicks));
  const picking = usePicking(squadMatch, squad, actions);
  useDropDepartedPlayers(squad, players);
  // The hints get the match only once the players are there too, since `players && match` stays
  // undefined before that.
  const visitHints = useFirstVisitHints(
    {
      matchId,
      match: players && match,
      isEdit,
      isTour,
      isStatsOpen,
      hasSquads: !!mySquads?.length,
    },
    squad,
  );
  const { saveSquadLoading, createSquad, endLoading } = useSaveSquad(
    { params, matchId, squadName, matchDate, players, userId },
    { squad, navigation, actions },
  );

  // As an effect event this reads the latest match and players without making them dependencies.
  // Otherwise each reload would change them and start the next one. Data that was never loaded is
  // skipped here, because the useEnsureLoaded calls below ask for it.
  const refreshMatch = useEffectEvent(() => {
    if (players) void actions.playersByMatchId(matchId);
    if (match && areLineupsDue(matchDate)) void actions.matchByMatchId(matchId);
  });
  // The match may have begun while the app was offline.
  const isConnected = useIsConnected();
  // Also runs on mount if the app is connected, so data already in the store is refreshed when the
  // screen opens.
  useEffect(() => {
    if (isConnected) refreshMatch();
  }, [isConnected]);
  const playerStats = usePlayerStats(matchId, actions);
  // The flags test for presence, not for content: an empty array counts as loaded, so a user
  // without squads does not cause a request again and again.
  useEnsureLoaded(!!players, () => actions.playersByMatchId(matchId));
  useEnsureLoaded(!!match, () => actions.matchByMatchId(matchId));
  useEnsureLoaded(!!mySquads, () => actions.mySquadsByMatchId(matchId));
  useLoadLineups(matchId, actions);

  const goBack = () => {
    // Reads the store at the time of the press, not a value from the last render. If the state
    // allows leaving, the target depends on where the user came from; if not, the press goes one
    // step back inside the builder.
    if (canLeaveOnBack(squad.getState())) {
      if (isEdit || params.fromMySquad) navigation.goBack();
      else navigation.leaveFor('Leagues', { tabPhase: 'Leagues' });
      return;
    }
    // For a new squad the info modal and the loading state are reset before the step back, so that
    // neither is carried over to the previous step. An edit skips this.
    if (!isEdit) {
      actions.showSquadInfoModal(undefined, '', false);
      endLoading();
    }
    squad.dispatch({ type: 'back' });
  };

  // goBack deals with both leaving and stepping back, so the handler returns true in either case.
  useBackButton(() => {
    goBack();
    return true;
  });

  return (
    <Container>
      {isTour && <TooltipStepHeader currentIndex={2} />}
      <BuilderHeader {...{ matchId, matchDate, squadName, goBack }} eventType={match?.event_type} />
      {captainState ? (
        <CaptainPicker
          {...{ createSquad, saveSquadLoading, isTour }}
          tourStep={userReducer.tooltipCoachMarkSteps}
          allPlayers={players ?? []}
          isPoorBroadcastMatch={!!match?.is_unconfirmed_xi}
        />
      ) : (
        <PickingStep
          {...{ squadMatch, squadName, isTour, isStatsOpen }}
          {...{ actions, visitHints, picking }}
          playerStats={playerStats}
        />
      )}
      {!!match?.is_unconfirmed_xi && !mySquads?.length && <PoorBroadcastNotice />}
      <MatchStartedNotice {...squadMatch} />
      <SquadAlert goBack={goBack} onLeave={navigation.goBack} leaveGuard={leaveGuard} />
      <ScreenToast />
    </Container>
  );
}
