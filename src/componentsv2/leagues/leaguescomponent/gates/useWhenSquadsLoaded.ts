import type { Actions } from '../../../../api';
import { hideErrorMessage, showErrorMessage } from '../../../../api/common';
import { notLoadedToast } from '../../../../api/toast';
import type { Id } from '../../../../core/records/id';
import { store } from '../../../../core/store';
import { useIfFocused } from '../../../../ui/hooks/useIfFocused';

/** In ms. Without a message, users would tap again. */
const MESSAGE_DELAY = 1500;

const loadingMessage = { title: 'Please wait', description: 'Your squads are loading.' };

function hideLoadingMessage(): void {
  const { errorMessage } = store.getState().commonReducer;
  if (errorMessage.title === loadingMessage.title) store.dispatch(hideErrorMessage());
}

/**
 * Returns a function that calls `decide` with the number of the user's squads. If they are not
 * loaded yet, it loads them first, and shows a message if that takes long.
 */
export function useWhenSquadsLoaded(
  matchId: Id | undefined,
  actions: Pick<Actions, 'mySquadsByMatchId'>,
  /** The callback is dropped if this value changes before the squads are loaded. */
  input?: unknown,
) {
  const [ifFocused, cancelPending] = useIfFocused(input);
  return async (decide: (squads: number) => unknown): Promise<void> => {
    cancelPending();
    const getStored = () =>
      matchId === undefined
        ? { squads: [] }
        : store.getState().leaguesReducer.squadsByMatchId[matchId];
    // After the user has saved a squad, the stored list is outdated until it is loaded again.
    const getSquadCount = () =>
      getStored()?.areSquadsStale ? undefined : getStored()?.squads?.length;
    const loadedCount = getSquadCount();
    if (loadedCount !== undefined) {
      await decide(loadedCount);
      return;
    }
    let decision: unknown;
    const finish = ifFocused(() => {
      hideLoadingMessage();
      const squads = getStored()?.squads?.length;
      if (squads !== undefined) decision = decide(squads);
      else store.dispatch(notLoadedToast('Your squads'));
    });
    const showLoadingMessage = ifFocused(() => store.dispatch(showErrorMessage(loadingMessage)));
    const timer = setTimeout(showLoadingMessage, MESSAGE_DELAY);
    // Another request may load the squads first.
    let unsubscribe = () => {};
    const loaded = new Promise<void>((resolve) => {
      unsubscribe = store.subscribe(() => getSquadCount() !== undefined && resolve());
    });
    await Promise.race([loaded, actions.mySquadsByMatchId(matchId ?? '')]);
    unsubscribe();
    clearTimeout(timer);
    finish();
    await decision;
  };
}
