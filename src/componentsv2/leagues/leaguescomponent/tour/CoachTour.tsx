import { useState } from 'react';
import { useSelector } from 'react-redux';

import { actions } from '../../../../api';
import { callAllEvents } from '../../../../core/analytics';
import type { Id } from '../../../../core/records/id';
import { type RootState, store } from '../../../../core/store';
import { CoachMarkStepCard } from '../../../../ui/tour/CoachMarkStepCard';
import { Spotlight } from '../../../../ui/tour/Spotlight';
import type { LeaguesTab } from '../../leaguesRoute';
import { joinedStep, leagueSteps, squadSteps } from './coachSteps';

interface CoachTourProps {
  matchId: Id;
  tabPhase: string;
  setTabPhase: (tab: LeaguesTab) => void;
}

const trackEvent = (event: string) =>
  callAllEvents(event, store.getState().userReducer.userData.id);

/** The values of `coachMarkSteps` for this screen. */
const tourSteps = { squads: 3, leagues: 4, joined: 6, joinedLeague: 7, details: 8 };

/** The coach explains the user's squads, then the leagues, then the joined leagues. */
export function CoachTour(props: CoachTourProps) {
  const isOn = useSelector((state: RootState) => state.userReducer.coachMarkStatus);
  const tourStep = useSelector((state: RootState) => state.userReducer.coachMarkSteps);
  // The key resets `index` for each step.
  return isOn && <TourStep key={tourStep} tourStep={tourStep} {...props} />;
}

function TourStep({
  tourStep,
  matchId,
  tabPhase,
  setTabPhase,
}: CoachTourProps & { tourStep: number }) {
  const [index, setIndex] = useState(0);
  const [isIntroduced, setIntroduced] = useState(false);
  const hasSquads = useSelector(
    ({ leaguesReducer }: RootState) => !!leaguesReducer.squadsByMatchId[matchId]?.squads?.length,
  );
  const hasLeagues = useSelector(
    ({ leaguesReducer }: RootState) => !!leaguesReducer.joinedLeaguesByMatchId[matchId]?.length,
  );
  const skipTour = (event: string) => {
    trackEvent(`${event}_skip`);
    actions.setCoachMarks();
  };
  const goTo = (next: number, tab?: LeaguesTab) => {
    actions.CoachMarkSteps(next);
    if (tab) setTabPhase(tab);
  };

  if (tourStep === tourSteps.squads && tabPhase === 'mysquads' && hasSquads) {
    const step = squadSteps[index]!;
    const next = () => {
      trackEvent(`${step.event}_next`);
      if (index === 0) setIndex(1);
      else goTo(tourSteps.leagues, 'leagues');
    };
    return (
      <Spotlight
        key={index}
        {...step}
        nextLabel="Okay"
        onNext={next}
        onSkip={() => skipTour(step.event)}
      />
    );
  }

  if ((tourStep === tourSteps.leagues || tourStep === tourSteps.joined) && tabPhase === 'leagues') {
    const isFirst = tourStep === tourSteps.leagues;
    if (!isIntroduced) {
      const begin = () => {
        trackEvent(isFirst ? 'cm_second_step_next' : 'cm_third_step_next');
        setIntroduced(true);
      };
      const component = isFirst ? 'JoinLeague' : 'JoinedLeague';
      return <CoachMarkStepCard component={component} hideFullview={begin} />;
    }
    const last = leagueSteps.length - 1;
    const step = leagueSteps[isFirst ? index : last]!;
    const next = () => {
      trackEvent(`${step.event}_next`);
      if (!isFirst) goTo(tourSteps.joinedLeague, 'joined');
      else if (index === last - 1) goTo(tourSteps.leagues + 1);
      else setIndex(index + 1);
    };
    return <Spotlight key={index} {...step} onNext={next} onSkip={() => skipTour(step.event)} />;
  }

  if (tourStep === tourSteps.joinedLeague && tabPhase === 'joined' && hasLeagues) {
    const next = () => {
      trackEvent(`${joinedStep.event}_next`);
      goTo(tourSteps.details);
    };
    return <Spotlight {...joinedStep} onNext={next} onSkip={() => skipTour(joinedStep.event)} />;
  }
  return null;
}
