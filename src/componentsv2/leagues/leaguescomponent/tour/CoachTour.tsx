import { useState } from 'react';
import { useSelector } from 'react-redux';

import { actions } from '../../../../api';
import { callAllEvents } from '../../../../core/analytics';
import type { Id } from '../../../../core/records/id';
import { type RootState, store } from '../../../../core/store';
import { CoachMarkStepCard } from '../../../../ui/CoachMarkStepCard';
import { Spotlight } from '../../../../ui/Spotlight';
import type { LeaguesTab } from '../../leaguesRoute';
import { joinedStep, leagueSteps, squadSteps } from './coachSteps';

interface CoachTourProps {
  matchId: Id;
  tabPhase: string;
  setTabPhase: (tab: LeaguesTab) => void;
}

const tell = (event: string) => callAllEvents(event, store.getState().userReducer.userData.id);

/** The places of this screen in the coach's tour, as the store counts them. */
const places = { squads: 3, leagues: 4, joined: 6, joinedLeague: 7, details: 8 };

/** The coach leads from the user's squads to the leagues, and from there to the joined ones. */
export function CoachTour(props: CoachTourProps) {
  const isOn = useSelector((state: RootState) => state.userReducer.coachMarkStatus);
  const place = useSelector((state: RootState) => state.userReducer.coachMarkSteps);
  // Each place begins at its own beginning.
  return isOn && <Place key={place} place={place} {...props} />;
}

function Place({ place, matchId, tabPhase, setTabPhase }: CoachTourProps & { place: number }) {
  const [at, setAt] = useState(0);
  const [isIntroduced, setIntroduced] = useState(false);
  const hasSquads = useSelector(
    ({ leaguesReducer }: RootState) => !!leaguesReducer.squadsByMatchId[matchId]?.squads?.length,
  );
  const hasLeagues = useSelector(
    ({ leaguesReducer }: RootState) => !!leaguesReducer.joinedLeaguesByMatchId[matchId]?.length,
  );
  const end = (event: string) => {
    tell(`${event}_skip`);
    actions.setCoachMarks();
  };
  const goTo = (next: number, tab?: LeaguesTab) => {
    actions.CoachMarkSteps(next);
    if (tab) setTabPhase(tab);
  };

  if (place === places.squads && tabPhase === 'mysquads' && hasSquads) {
    const step = squadSteps[at]!;
    const next = () => {
      tell(`${step.event}_next`);
      if (at === 0) setAt(1);
      else goTo(places.leagues, 'leagues');
    };
    return (
      <Spotlight key={at} {...step} nextLabel="Okay" onNext={next} onSkip={() => end(step.event)} />
    );
  }

  if ((place === places.leagues || place === places.joined) && tabPhase === 'leagues') {
    const isFirst = place === places.leagues;
    if (!isIntroduced) {
      const begin = () => {
        tell(isFirst ? 'cm_second_step_next' : 'cm_third_step_next');
        setIntroduced(true);
      };
      const component = isFirst ? 'JoinLeague' : 'JoinedLeague';
      return <CoachMarkStepCard component={component} hideFullview={begin} />;
    }
    const last = leagueSteps.length - 1;
    const step = leagueSteps[isFirst ? at : last]!;
    const next = () => {
      tell(`${step.event}_next`);
      if (!isFirst) goTo(places.joinedLeague, 'joined');
      else if (at === last - 1) goTo(places.leagues + 1);
      else setAt(at + 1);
    };
    return <Spotlight key={at} {...step} onNext={next} onSkip={() => end(step.event)} />;
  }

  if (place === places.joinedLeague && tabPhase === 'joined' && hasLeagues) {
    const next = () => {
      tell(`${joinedStep.event}_next`);
      goTo(places.details);
    };
    return <Spotlight {...joinedStep} onNext={next} onSkip={() => end(joinedStep.event)} />;
  }
  return null;
}
