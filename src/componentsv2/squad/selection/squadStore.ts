import { squadReducer, type SquadAction, type SquadState } from './squadReducer';

export interface SquadStore {
  getState: () => SquadState;
  dispatch: (action: SquadAction) => void;
  subscribe: (listener: () => void) => () => void;
}

const HINT_DURATION = 5000;

/** Keeps the squad outside the React state, so that a pick re-renders only what shows it. */
export function createSquadStore(initial: SquadState): SquadStore {
  let state = initial;
  const listeners = new Set<() => void>();
  const timers = new Set<ReturnType<typeof setTimeout>>();

  const dispatch = (action: SquadAction) => {
    const next = squadReducer(state, action);
    if (next === state) return;
    const hints = next.hints.slice(state.hints.length);
    state = next;
    listeners.forEach((listener) => listener());
    if (hints.length === 0) return;
    timers.add(setTimeout(() => dispatch({ type: 'endHints', hints }), HINT_DURATION));
  };

  return {
    getState: () => state,
    dispatch,
    subscribe(listener) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
        if (listeners.size === 0) timers.forEach(clearTimeout);
      };
    },
  };
}
