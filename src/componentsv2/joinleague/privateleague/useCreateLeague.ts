import type { Actions } from '../../../api';
import type { CreateLeagueBody } from '../../../api/joinLeague';
import { creatingLeague, notifyScreens } from '../../../api/payments/moneyOperations';
import type { MatchStatus } from '../../../core/records/match';
import type { Navigation } from '../../../shell/NavigationService';
import { useAccidentalPressGuard } from '../../../ui/hooks/useAccidentalPressGuard';
import { useIsInProgress } from '../../../ui/hooks/useIsInProgress';

interface CreateLeagueProps {
  actions: Pick<Actions, 'createLeague' | 'hideErrorMessage'>;
  navigation: Pick<Navigation, 'leaveFor' | 'isFocused'>;
  matchStatus?: MatchStatus;
}

/**
 * `create` sends the league once, even after several taps, and opens its invitations. If a tap has
 * led to something else, call `ignoreFurtherTaps`: it ignores taps until the user pauses.
 */
export function useCreateLeague(
  { actions, navigation, matchStatus }: CreateLeagueProps,
  body: CreateLeagueBody,
): [isCreating: boolean, create: () => void, ignoreFurtherTaps: () => void] {
  const [isIntended, ignoreFurtherTaps] = useAccidentalPressGuard();
  const operation = creatingLeague(body.match_id);
  const isCreating = useIsInProgress(operation, (route) => {
    if (navigation.isFocused()) navigation.leaveFor(...route);
  });

  const create = () => {
    // The button can still be tapped while the next screen slides in.
    if (isCreating || !navigation.isFocused() || !isIntended()) return;
    actions.hideErrorMessage();
    // Passes the route to the form that is open when the response arrives.
    const forwardedNavigation: Pick<Navigation, 'navigate'> = {
      navigate: (...route) => notifyScreens(operation, route),
    };
    void actions.createLeague('1', body, forwardedNavigation, matchStatus);
  };
  return [isCreating, create, ignoreFurtherTaps];
}
