import { useSyncExternalStore } from 'react';

import { talkState, type TalkState } from '../../../api/clubTalk/talkState';

/** Something of the running talk. Only what differs is drawn anew, though it changes twice a second. */
export const useTalk = <Part extends boolean | number | string>(
  select: (talk: TalkState) => Part,
): Part => useSyncExternalStore(talkState.subscribe, () => select(talkState.get()));
