import type { Actions } from '../../../api';
import { useNameSearch } from '../../../ui/hooks/useNameSearch';

export const SEARCH_FAILED = 'The search did not work. Check your connection and try again.';

/** Searches all users. The results are in `searchFriendsList` of the Redux store. */
export const useTeamNameSearch = (actions: Pick<Actions, 'searchFriends' | 'emptySearchFriends'>) =>
  useNameSearch(async (name) =>
    name ? actions.searchFriends(name) : actions.emptySearchFriends(),
  );
