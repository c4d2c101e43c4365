import { useRef, useState } from 'react';

import { isSearchable } from '../core/nameSearch';

/**
 * Looks for names while somebody types. `find` stores what it finds, and everything or nothing for an
 * empty text; it answers false where it has failed.
 */
export function useNameSearch(find: (text: string) => Promise<unknown>) {
  const [text, setText] = useState('');
  const [isSearching, setSearching] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const wanted = useRef('');
  const isAnswered = useRef(true);

  const load = async (name: string): Promise<void> => {
    wanted.current = name;
    isAnswered.current = false;
    setSearching(true);
    const outcome = await find(name);
    if (name === wanted.current) {
      isAnswered.current = true;
      setSearching(false);
      setFailed(outcome === false);
    }
    // An older search has been answered last, and taken the place of what is wanted.
    else if (isAnswered.current) await load(wanted.current);
  };

  const type = (next: string) => {
    setText(next);
    if (next === '' || isSearchable(next)) void load(next);
  };
  return {
    text,
    type,
    /** The text is too short, or too long for a name. */
    isRefused: text !== '' && !isSearchable(text),
    isSearching,
    hasFailed,
    /** Looks for the same once more. */
    reload: () => load(wanted.current),
  };
}
