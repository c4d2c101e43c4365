import type { Actions } from '../../../../api';
import type { Id } from '../../../../core/records/id';
import { store } from '../../../../core/store';
import { useWanted } from '../../../../ui/useWanted';

/**
 * For what a press decides by the user's squads of a match: it waits for them where they are not known yet.
 * Who has squads must neither be sent to make the first one nor press in vain.
 */
export function useSquadsFirst(
  matchId: Id | undefined,
  actions: Pick<Actions, 'mySquadsByMatchId'>,
  /** The press is forgotten when this changes. */
  asked?: unknown,
) {
  const [wanted, forget] = useWanted(asked);
  return async (decide: () => void): Promise<void> => {
    forget();
    const areKnown = (id: Id) => !!store.getState().leaguesReducer.squadsByMatchId[id]?.squads;
    if (matchId === undefined || areKnown(matchId)) {
      decide();
      return;
    }
    const go = wanted(decide);
    // They may be on their way to the screen already.
    let stop = () => {};
    const arrival = new Promise<void>((resolve) => {
      stop = store.subscribe(() => areKnown(matchId) && resolve());
    });
    await Promise.race([arrival, actions.mySquadsByMatchId(matchId)]);
    stop();
    go();
  };
}
