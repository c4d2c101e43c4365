import { useState, type RefObject } from 'react';
import type { View } from 'react-native';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import { coachAudioSource } from '../../../core/constants';
import type { Id } from '../../../core/records/id';
import type { RootState } from '../../../core/store';
import { Spotlight } from '../../../ui/tour/Spotlight';

interface LeagueTourProps {
  userId?: Id;
  /** The buttons that the first step highlights. */
  buttons: RefObject<View | null>;
  actions: Pick<Actions, 'setCoachMarks' | 'CoachMarkSteps'>;
}

type Step = 1 | 2;

/** This screen's step in the tour of the app. */
const TOUR_STEP = 8;

/** Continues the tour of the app if it was active when the screen opened. */
export function LeagueTour({ userId, buttons, actions }: LeagueTourProps) {
  const isTourActive = useSelector((state: RootState) => state.userReducer.coachMarkStatus);
  const isOwnStep = useSelector(
    (state: RootState) => state.userReducer.coachMarkSteps === TOUR_STEP,
  );
  const [step, setStep] = useState<Step | undefined>(isTourActive ? 1 : undefined);
  if (!step || !isOwnStep) return null;

  const end = () => {
    actions.setCoachMarks();
    actions.CoachMarkSteps(0);
    setStep(undefined);
    callAllEvents(step === 1 ? 'cm_jndleg_invtandrjn_skip' : 'cm_jndleg_rivprf_next', userId);
  };
  const next = () => {
    if (step === 2) return end();
    setStep(2);
    callAllEvents('cm_jndleg_invtandrjn_next', userId);
  };
  return <LeagueCoachMark key={step} {...{ step, buttons, next, end }} />;
}

const texts: Record<Step, string> = {
  1: 'You can invite your Rivals & rejoin the league with another squad',
  2: 'Check your competitors profile by tapping on their profile picture',
};

interface LeagueCoachMarkProps extends Pick<LeagueTourProps, 'buttons'> {
  step: Step;
  next: () => void;
  end: () => void;
}

/** In points, around the highlighted buttons. */
const MARGIN = 6;
/** In points. The column titles are between the buttons and the first avatar. */
const TITLES_HEIGHT = 38;

function LeagueCoachMark({ step, buttons, next, end }: LeagueCoachMarkProps) {
  const [{ top, row }, setArea] = useState({ top: 125, row: 60 });
  const measure = () =>
    buttons.current?.measureInWindow((_x, y, _wide, height) =>
      setArea({ top: y - MARGIN, row: height + 2 * MARGIN }),
    );
  return (
    <Spotlight
      text={texts[step]}
      counter={`${step}/2`}
      voiceUrl={coachAudioSource.LeagueDetailsCoachmark[step]}
      hole={(width, height) =>
        step === 1
          ? { top, left: 0, width, height: row }
          : { top: top + row + TITLES_HEIGHT, left: 42, width: 45, height: height * 0.3 }
      }
      onLayout={measure}
      onNext={next}
      onSkip={end}
    />
  );
}
