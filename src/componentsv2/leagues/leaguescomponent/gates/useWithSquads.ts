import type { Actions } from '../../../../api';
import { hideErrorMessage, showErrorMessage } from '../../../../api/common';
import { notLoadedToast } from '../../../../api/toast';
import type { Id } from '../../../../core/records/id';
import { store } from '../../../../core/store';
import { useIfFocused } from '../../../../ui/useIfFocused';

/** Whoever sees nothing happen for longer presses again. */
const MESSAGE_DELAY = 1500;

const loadingMessage = { title: 'Please wait', description: 'Your squads are loading.' };

function hideLoadingMessage(): void {
  const { errorMessage } = store.getState().commonReducer;
  if (errorMessage.title === loadingMessage.title) store.dispatch(hideErrorMessage());
}

/**
 * For what a press decides by how many squads the user has for a match: it waits for them where they are not
 * known yet, and says so. Who has squads must neither be sent to make the first one nor press in vain.
 */
export function useWithSquads(
  matchId: Id | undefined,
  actions: Pick<Actions, 'mySquadsByMatchId'>,
  /** The press is forgotten when this changes. */
  input?: unknown,
) {
  const [ifFocused, cancelPending] = useIfFocused(input);
  return async (decide: (squads: number) => unknown): Promise<void> => {
    cancelPending();
    const getStored = () =>
      matchId === undefined
        ? { squads: [] }
        : store.getState().leaguesReducer.squadsByMatchId[matchId];
    // Who has just saved one more must not be sent to make another.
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
    // They may be on their way to the screen already.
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
