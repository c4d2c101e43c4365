import { actions } from '../../../api';
import type { MatchData } from '../../../core/records/match';
import { storeTourCompleted } from '../../../core/storage/newUserTour';
import { store } from '../../../core/store';
import type { Routes } from '../../../shell/navigation/params';
import type { Navigation } from '../../../shell/NavigationService';

/** Called if no other squad can join. If a tour is running, it continues in the match. */
export function openMatch(navigation: Navigation<Routes['JoinLeague']>, match?: MatchData) {
  const { league_id: idOrCode = '', match_id: matchId = '' } = navigation.state.params ?? {};
  const { tooltipCoachMarkStatus, coachMarkSteps, tooltipCoachMarkSteps } =
    store.getState().userReducer;
  const joinedAt = Date.now();
  if (tooltipCoachMarkStatus) {
    navigation.leaveFor('Leagues', { joinedTooltipCoachmark: true, joinedAt });
  } else if (coachMarkSteps === 6) {
    navigation.leaveFor('Leagues', { joinedCoachmark: true, joinedAt });
  } else if (Number.isNaN(Number(idOrCode))) navigation.goBack();
  else if (tooltipCoachMarkSteps === 3) {
    navigation.leaveFor('Leagues', { joinedTooltipCoachmark: true, joinedAt });
  } else {
    navigation.leaveFor('Leagues', {
      matchId,
      matchStatus: match?.matchStatus,
      fromChat: true,
      joinedAt,
    });
  }
}

/** Must run even if the user has left the screen: during the tour, the app has no tab bar. */
export function closeTour(): void {
  if (!store.getState().userReducer.tooltipCoachMarkStatus) return;
  setTimeout(() => actions.setTooltipCoachMarks(false), 800);
}

/** The first join is the last step of the tour. */
export function completeTour(): void {
  if (!store.getState().userReducer.tooltipCoachMarkStatus) return;
  actions.TooltipCoachMarkSteps(4);
  setTimeout(() => actions.TooltipCoachMarkSteps(0), 6000);
  void storeTourCompleted(true);
}
