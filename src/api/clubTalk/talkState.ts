import type { Speaker } from '../../platform/voice/types';

/**
 * The state of the voice room that changes twice a second, which is too often for the Redux store.
 */
export interface TalkState {
  isLeaving: boolean;
  isLoudspeakerOn: boolean;
  speakers: readonly Speaker[];
  /** The ids of other users who are muted. */
  muted: readonly number[];
}

const initialState: TalkState = {
  isLeaving: false,
  isLoudspeakerOn: true,
  speakers: [],
  muted: [],
};

let state = initialState;
const listeners = new Set<() => void>();

export const talkState = {
  get: (): TalkState => state,
  subscribe: (listener: () => void): (() => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  change(next: Partial<TalkState>): void {
    state = { ...state, ...next };
    listeners.forEach((listener) => listener());
  },
  reset: (): void => talkState.change(initialState),
};
