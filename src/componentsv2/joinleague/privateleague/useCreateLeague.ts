import type { Actions } from '../../../api';
import { creatingLeague, tell } from '../../../api/money';
import type { CreateLeagueBody } from '../../../api/squads';
import type { MatchStatus } from '../../../core/records/match';
import type { Navigation } from '../../../shell/NavigationService';
import { useSettled } from '../../../ui/useSettled';
import { useUnderWay } from '../../../ui/useUnderWay';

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
  const [isMeant, finish] = useSettled();
  const subject = creatingLeague(body.match_id);
  const isCreating = useUnderWay(subject, (way) => {
    if (navigation.isFocused()) navigation.leaveFor(...way);
  });

  const create = () => {
    // The next screen may already be on its way in over the button.
    if (isCreating || !navigation.isFocused() || !isMeant()) return;
    // What is said of the last try does not hold for this one.
    actions.hideErrorMessage();
    const onward: Pick<Navigation, 'navigate'> = { navigate: (...way) => tell(subject, way) };
    void actions.createLeague('1', body, onward, matchStatus);
  };
  return [isCreating, create, finish];
}
