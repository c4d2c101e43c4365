import type { Actions } from '../../../api';
import { creatingLeague, notifyScreens } from '../../../api/money';
import type { CreateLeagueBody } from '../../../api/squads';
import type { MatchStatus } from '../../../core/records/match';
import type { Navigation } from '../../../shell/NavigationService';
import { useAccidentalPressGuard } from '../../../ui/useAccidentalPressGuard';
import { useIsInProgress } from '../../../ui/useIsInProgress';

interface CreateLeagueProps {
  actions: Pick<Actions, 'createLeague' | 'hideErrorMessage'>;
  navigation: Pick<Navigation, 'leaveFor' | 'isFocused'>;
  matchStatus?: MatchStatus;
}

/**
 * Sends the new league once, however often it is pressed, and leads on to its invitations. `finish` is for a
 * press that had another end: who goes on pressing means that one.
 */
export function useCreateLeague(
  { actions, navigation, matchStatus }: CreateLeagueProps,
  body: CreateLeagueBody,
): [isCreating: boolean, create: () => void, finish: () => void] {
  const [isIntended, finish] = useAccidentalPressGuard();
  const operation = creatingLeague(body.match_id);
  const isCreating = useIsInProgress(operation, (route) => {
    if (navigation.isFocused()) navigation.leaveFor(...route);
  });

  const create = () => {
    // The next screen may already be on its way in over the button.
    if (isCreating || !navigation.isFocused() || !isIntended()) return;
    // What is said of the last try does not hold for this one.
    actions.hideErrorMessage();
    const forwardedNavigation: Pick<Navigation, 'navigate'> = {
      navigate: (...route) => notifyScreens(operation, route),
    };
    void actions.createLeague('1', body, forwardedNavigation, matchStatus);
  };
  return [isCreating, create, finish];
}
