import type { Actions } from '../../../api';
import { useNameSearch } from '../../../ui/useNameSearch';

export const SEARCH_FAILED = 'The search did not work. Check your connection and try again.';

/** Looks among all players; whom it finds stands in the store. */
export const useTeamNameSearch = (actions: Pick<Actions, 'searchFriends' | 'emptySearchFriends'>) =>
  useNameSearch(async (name) => {
    if (!name) return actions.emptySearchFriends();
    let isAnswered: boolean | undefined;
    await actions.searchFriends(name, (answered) => {
      isAnswered = answered;
    });
    return isAnswered;
  });
