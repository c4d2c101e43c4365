/*
 * Draws the hints that lead a new user to a first league: a step header while the tour is on and
 * its step is at most 3, a talk bubble at step 4, and nothing otherwise. The flag and the step are
 * read from userReducer, so the component keeps no state of its own. Two hooks act on the tour
 * from here: one gets a condition computed from the match's leagues, the other starts a timer once
 * the user is back from joining.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeInUp } from 'react-native-reanimated';
import { useSelector } from 'react-redux';

import { actions } from '../../../../api';
import { placesLeft } from '../../../../core/leagues/placesLeft';
import type { Id } from '../../../../core/records/id';
import type { League } from '../../../../core/records/league';
import type { RootState } from '../../../../core/store';
import { useIsFocused } from '../../../../shell/NavigationService';
import { useEndTourIf } from '../../../../ui/hooks/useEndTourIf';
import { TalkBubbleTooltip } from '../../../../ui/tour/TalkBubbleTooltip';
import { TooltipStepHeader } from '../../../../ui/tour/TooltipStepHeader';

interface TooltipTourProps {
  matchId: Id;
  /** True when the user returns from joining the first league. */
  hasJoined?: boolean;
}

/** In ms. */
const LAST_HINT_DURATION = 4000;

/** True if the leagues are loaded, but none for new users has a free slot. */
function hasNoWelcomeLeague({ leaguesReducer }: RootState, matchId: Id): boolean {
  // While leagueTypeAvailable has no entry for the match the answer is false, so the empty list
  // during loading isn't mistaken for a lack of leagues.
  const { leagueTypeAvailable, leaguesByMatchId } = leaguesReducer;
  const isOpenWelcomeLeague = (league: League) =>
    !!league.winning_amount_splitup?.new_user_league && placesLeft(league) > 0;
  const leagues = Object.values(leaguesByMatchId[matchId] ?? {}).flat();
  return leagueTypeAvailable[matchId] !== undefined && !leagues.some(isOpenWelcomeLeague);
}

/** Shows new users their progress until they have joined a league. */
export function TooltipTour({ matchId, hasJoined }: TooltipTourProps) {
  const isFocused = useIsFocused();
  const isOn = useSelector((state: RootState) => state.userReducer.tooltipCoachMarkStatus);
  const step = useSelector((state: RootState) => state.userReducer.tooltipCoachMarkSteps);
  const hasSquads = useSelector(
    ({ leaguesReducer }: RootState) => !!leaguesReducer.squadsByMatchId[matchId]?.squads?.length,
  );

  // The selector yields a plain boolean, so this subscription causes a render only when the answer
  // flips.
  useEndTourIf(useSelector((state: RootState) => isOn && hasNoWelcomeLeague(state, matchId)));

  useEffect(() => {
    if (!hasJoined || !isFocused) return;
    const timer = setTimeout(() => {
      actions.TooltipCoachMarkSteps(0);
      actions.setTooltipCoachMarks();
    }, LAST_HINT_DURATION);
    // Losing focus or unmounting cancels the countdown, and a new focus starts the full 4 seconds
    // again.
    return () => clearTimeout(timer);
  }, [hasJoined, isFocused]);

  if (isOn && step <= 3) {
    return (
      <Animated.View entering={FadeInUp.delay(100)}>
        <TooltipStepHeader currentIndex={hasSquads ? 3 : 2} />
      </Animated.View>
    );
  }
  // Step 4 is drawn whatever isOn says, unlike the header above.
  if (step !== 4) return null;
  return (
    <TalkBubbleTooltip
      text="Tap here to view your Squads"
      placement="bottom"
      width={130}
      arrow={styles.arrow}
      delay={2000}
      duration={3000}
      style={styles.hint}
    />
  );
}

const styles = StyleSheet.create({
  hint: { position: 'absolute', right: 10, bottom: 74, zIndex: 20 },
  arrow: { right: 20 },
});
