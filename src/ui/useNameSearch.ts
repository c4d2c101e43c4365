import { useState } from 'react';

import { isSearchable } from '../core/nameSearch';
import { useLatestSearch } from './useLatestSearch';

/**
 * Looks for names while somebody types. `find` stores what it finds, and everything or nothing for an
 * empty text; it answers false where it has failed.
 */
export function useNameSearch(search: (text: string) => Promise<unknown>) {
  const [text, setText] = useState('');
  const [isSearching, setSearching] = useState(false);
  const [hasFailed, setFailed] = useState(false);

  const load = useLatestSearch(
    (name) => {
      setSearching(true);
      return search(name);
    },
    (outcome) => {
      setSearching(false);
      setFailed(outcome === false);
    },
  );

  const onChangeText = (next: string) => {
    setText(next);
    if (next === '' || isSearchable(next)) void load(next);
  };
  return {
    text,
    onChangeText,
    /** The text is too short, or too long for a name. */
    isInvalid: text !== '' && !isSearchable(text),
    isSearching,
    hasFailed,
    /** Looks for the same once more. */
    reload: () => load(),
  };
}
