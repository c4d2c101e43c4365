import { useState } from 'react';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import { coachAudioSource } from '../../../core/constants';
import { store } from '../../../core/store';
import { Spotlight, type SpotlightStep } from '../../../ui/tour/Spotlight';

const audioUrls = coachAudioSource.JoinLeagueCoachmark;

const steps: (SpotlightStep & { event: string })[] = [
  {
    hole: (width) => ({ top: 145, left: 10, width: width - 20, height: 100 }),
    text: 'Here it shows where the entry fee is deducting from your wallet',
    event: 'cm_jl_entry_brkup',
    voiceUrl: audioUrls[1],
  },
  {
    hole: () => ({ top: 320, left: 15, width: 180, height: 113 }),
    text: 'You can tap on the squad of your choice to join the league',
    event: 'cm_jl_slct_sqd',
    voiceUrl: audioUrls[2],
  },
  {
    hole: (width, height) => ({ top: height - 74, left: 0, width, height: 74 }),
    text: "Once it's done, just tap on the join button to finish joining the league",
    event: 'cm_jl_join',
    voiceUrl: audioUrls[3],
  },
];

/** The value of `coachMarkSteps` for the next screen of the tour. */
const STEP_AFTER_JOIN = 6;

export function JoinLeagueCoachMarks({ actions }: { actions: Pick<Actions, 'CoachMarkSteps'> }) {
  const [index, setIndex] = useState(() => (store.getState().userReducer.coachMarkStatus ? 0 : -1));
  const step = steps[index];
  if (!step) return null;

  const reportEvent = (button: string) =>
    callAllEvents(`${step.event}_${button}`, store.getState().userReducer.userData.id);
  return (
    <Spotlight
      key={index}
      {...step}
      counter={`${index + 1}/4`}
      onNext={() => {
        reportEvent('next');
        setIndex(index + 1);
        if (index === steps.length - 1) actions.CoachMarkSteps(STEP_AFTER_JOIN);
      }}
      onSkip={() => {
        reportEvent('skip');
        setIndex(-1);
      }}
    />
  );
}
