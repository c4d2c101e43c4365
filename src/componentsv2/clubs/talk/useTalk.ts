import { useSyncExternalStore } from 'react';

import { talkState, type TalkState } from '../../../api/clubTalk/talkState';

/**
 * Selects a value of the current talk. The talk's state changes twice a second, so that components
 * should only select what they show.
 */
export const useTalk = <Part extends boolean | number | string>(
  select: (talk: TalkState) => Part,
): Part => useSyncExternalStore(talkState.subscribe, () => select(talkState.get()));
