import type { Actions } from '../../../api';
import type { CreateLeagueBody } from '../../../api/squads';
import type { MatchStatus } from '../../../core/records/match';
import type { Navigation } from '../../../shell/NavigationService';
import { usePending } from '../../../ui/usePending';
import { useSettled } from '../../../ui/useSettled';
import { useWanted } from '../../../ui/useWanted';

interface CreateLeagueProps {
  actions: Pick<Actions, 'createLeague' | 'hideErrorMessage'>;
  navigation: Pick<Navigation, 'navigate' | 'isFocused'>;
  matchStatus?: MatchStatus;
}

/** Sends the new league once, however often it is pressed, and leads on to its invitations. */
export function useCreateLeague(
  { actions, navigation, matchStatus }: CreateLeagueProps,
  makeBody: () => CreateLeagueBody,
) {
  const [wanted] = useWanted();
  const [isMeant] = useSettled();
  return usePending(async () => {
    // The next screen may already be on its way in over the button.
    if (!navigation.isFocused() || !isMeant()) return;
    // What is said of the last try does not hold for this one.
    actions.hideErrorMessage();
    const onward = { navigate: wanted(navigation.navigate) };
    await actions.createLeague('1', makeBody(), onward, matchStatus);
  });
}
