import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { Actions } from '../../../api';
import { store } from '../../../core/store';

const PAGE = 50;
const [SHORTEST, LONGEST] = [4, 15];

type RivalActions = Pick<Actions, 'getAllFriendsList' | 'searchFriends'>;

const rivalsFrom = (offset: number, { getAllFriendsList }: RivalActions): Promise<void> => {
  const held = offset > 0 && store.getState().socialReducer.allFriendsList;
  return getAllFriendsList(undefined, false, false, offset, PAGE, held);
};

/** The user's rivals in the store: page by page, or those with a name that is looked for. */
export function useRivals(actions: RivalActions) {
  const [searched, setSearched] = useState('');
  const [isRefused, setRefused] = useState(false);
  const [isLoaded, setLoaded] = useState(false);
  const wanted = useRef('');
  const isAnswered = useRef(false);

  const load = async (text: string): Promise<void> => {
    wanted.current = text;
    isAnswered.current = false;
    await (text
      ? actions.searchFriends(text, () => {}, true, 0, PAGE, false)
      : rivalsFrom(0, actions));
    if (text === wanted.current) isAnswered.current = true;
    // An older search has been answered last, and taken the place of what is wanted.
    else if (isAnswered.current) await load(wanted.current);
  };
  const start = useEffectEvent(() => load('').finally(() => setLoaded(true)));
  useEffect(() => void start(), []);

  const search = (text: string) => {
    setSearched(text);
    if (!text) return void load('');
    if (!text.trim()) return;
    const isFit = text.length >= SHORTEST && text.length <= LONGEST;
    setRefused(!isFit);
    if (isFit) void load(text);
  };
  /** Once a page has come short, there are no more. */
  const loadMore = async () => {
    const { ScrollCompleted: isFull, allFriendsList } = store.getState().socialReducer;
    if (isFull && !searched) await rivalsFrom(allFriendsList.length, actions);
  };
  const refresh = () => load(wanted.current);

  return { searched, isRefused: isRefused && !!searched, isLoaded, search, loadMore, refresh };
}
