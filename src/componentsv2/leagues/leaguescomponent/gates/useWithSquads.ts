import type { Actions } from '../../../../api';
import { hideErrorMessage, showErrorMessage } from '../../../../api/common';
import { notLoadedToast } from '../../../../api/toast';
import type { Id } from '../../../../core/records/id';
import { store } from '../../../../core/store';
import { useIfFocused } from '../../../../ui/useIfFocused';

/** Whoever sees nothing happen for longer presses again. */
const PATIENCE = 1500;

const LATE = { title: 'Please wait', description: 'Your squads are loading.' };

function takeBackLate(): void {
  const { errorMessage } = store.getState().commonReducer;
  if (errorMessage.title === LATE.title) store.dispatch(hideErrorMessage());
}

/**
 * For what a press decides by how many squads the user has for a match: it waits for them where they are not
 * known yet, and says so. Who has squads must neither be sent to make the first one nor press in vain.
 */
export function useWithSquads(
  matchId: Id | undefined,
  actions: Pick<Actions, 'mySquadsByMatchId'>,
  /** The press is forgotten when this changes. */
  asked?: unknown,
) {
  const [ifFocused, cancelPending] = useIfFocused(asked);
  return async (decide: (squads: number) => unknown): Promise<void> => {
    cancelPending();
    const held = () =>
      matchId === undefined
        ? { squads: [] }
        : store.getState().leaguesReducer.squadsByMatchId[matchId];
    // Who has just saved one more must not be sent to make another.
    const known = () => (held()?.areSquadsStale ? undefined : held()?.squads?.length);
    const atOnce = known();
    if (atOnce !== undefined) {
      await decide(atOnce);
      return;
    }
    let decision: unknown;
    const go = ifFocused(() => {
      takeBackLate();
      const squads = held()?.squads?.length;
      if (squads !== undefined) decision = decide(squads);
      else store.dispatch(notLoadedToast('Your squads'));
    });
    const sayLate = ifFocused(() => store.dispatch(showErrorMessage(LATE)));
    const timer = setTimeout(sayLate, PATIENCE);
    // They may be on their way to the screen already.
    let stop = () => {};
    const arrival = new Promise<void>((resolve) => {
      stop = store.subscribe(() => known() !== undefined && resolve());
    });
    await Promise.race([arrival, actions.mySquadsByMatchId(matchId ?? '')]);
    stop();
    clearTimeout(timer);
    go();
    await decision;
  };
}
