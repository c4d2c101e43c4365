import type { Speaker } from '../../platform/voice/types';

/** What the store does not keep of a talk: it changes twice a second, and is gone with the talk. */
export interface TalkState {
  /** The talk is being left. */
  isLeaving: boolean;
  /** Whether it comes out of the loudspeaker. */
  isLoudspeakerOn: boolean;
  speakers: readonly Speaker[];
  /** The others of whom nothing comes through. */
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
