/*
 * Holds the content of the coach tours as data: each step pairs an analytics event and a text with
 * a function that computes the highlighted hole from a width and a height, plus a voice clip. The
 * league steps are built from compact tuples, while the squad steps and the joined step are
 * written out in full.
 */
import { coachAudioSource } from '../../../../core/constants';
import type { SpotlightStep } from '../../../../ui/tour/Spotlight';

interface CoachStep extends SpotlightStep {
  /** For analytics, with "_next" or "_skip" at the end. */
  event: string;
}

const voices = coachAudioSource.AllLeagueCoachmark;

/**
 * The order matters: the position of a tuple decides both its counter and its clip. The first one,
 * at index 0, gets "1/7" and voices[1]. The total of 7 is fixed text below, so adding or removing
 * a tuple means changing it too. Holes measured from the right edge fit together: at a width of
 * 360, the breakup hole spans 236 to 284 and the entry fee hole 284 to 344.
 */
const leagueTexts: [event: string, text: string, hole: SpotlightStep['hole']][] = [
  [
    'cm_jl_winnings',
    'The winning amount for the league will be shown here',
    () => ({ top: 178, left: 20, width: 80, height: 20 }),
  ],
  [
    'cm_jl_entries',
    'This is the total number of squads that can join in the league',
    () => ({ top: 200, left: 20, width: 50, height: 20 }),
  ],
  [
    'cm_jl_rules',
    'Tap here to find all the rules & offers for that league',
    () => ({ top: 168, left: 20, width: 180, height: 70 }),
  ],
  [
    'cm_jl_breakup',
    'Tapping here shows the winnings for each rank',
    (width) => ({ top: 168, left: width - 124, width: 48, height: 70 }),
  ],
  [
    'cm_jl_entryfee',
    'This is the entry fee for each entry',
    (width) => ({ top: 168, left: width - 76, width: 60, height: 70 }),
  ],
  [
    'cm_jl_bonus',
    "Now, let's join this league using full Bonus as it has '100% Bonus' in it.",
    (width) => ({ top: 168, left: 20, width: width - 36, height: 70 }),
  ],
  [
    'cm_jndleg',
    'To find all the leagues that you joined in this match, open the joined leagues page',
    (width, height) => ({ top: height - 60, left: width * 0.6, width: width * 0.2, height: 60 }),
  ],
];

/** The parts of a league card. The last step leads to the joined leagues. */
export const leagueSteps: readonly CoachStep[] = leagueTexts.map(([event, text, hole], index) => ({
  event,
  text,
  hole,
  counter: `${index + 1}/7`,
  voiceUrl: voices[index + 1],
}));

/**
 * The counters start at 6 of 7, so these two steps read as the end of a longer sequence, while
 * their clips are indexed from 1.
 */
export const squadSteps: readonly CoachStep[] = [
  {
    event: 'cm_ps_clone',
    text: 'Once the squad is created you can clone it as a new squad or edit if you have changed your mind',
    hole: (width) => ({ top: 177, left: 0, width, height: 50 }),
    counter: '6/7',
    voiceUrl: coachAudioSource.MySquadsCoachmark[1],
  },
  {
    event: 'cm_leagues_page',
    text: "Now it's time to join a league. Open the Leagues page now",
    // Ends at the bottom edge: with a height of 800 it spans 735 to 800.
    hole: (_width, height) => ({ top: height - 65, left: 0, width: 80, height: 65 }),
    counter: '7/7',
    voiceUrl: coachAudioSource.MySquadsCoachmark[2],
  },
];

/**
 * A single step rather than a list, which is why it has no counter.
 */
export const joinedStep: CoachStep = {
  event: 'cm_jndleg_open',
  text: 'This is your joined league where you can see the status of the league',
  hole: (width) => ({ top: 90, left: 0, width, height: 60 }),
  voiceUrl: coachAudioSource.JoinedLeaguesCoachmark[1],
};
