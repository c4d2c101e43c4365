import type { Actions } from '../../../api';
import type { CreateLeagueBody } from '../../../api/squads';
import type { MatchStatus } from '../../../core/records/match';
import type { Navigation } from '../../../shell/NavigationService';
import { usePending } from '../../../ui/usePending';
import { useWanted } from '../../../ui/useWanted';

interface CreateLeagueProps {
  actions: Pick<Actions, 'createLeague'>;
  navigation: Pick<Navigation, 'navigate'>;
  matchStatus?: MatchStatus;
}

/** Sends the new league once, however often it is pressed, and leads on to its invitations. */
export function useCreateLeague(
  { actions, navigation, matchStatus }: CreateLeagueProps,
  makeBody: () => CreateLeagueBody,
) {
  const [wanted] = useWanted();
  return usePending(() =>
    actions.createLeague('1', makeBody(), { navigate: wanted(navigation.navigate) }, matchStatus),
  );
}
