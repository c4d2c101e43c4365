import { useState } from 'react';

import { isSearchable } from '../../core/nameSearch';
import { useLatestSearch } from './useLatestSearch';

/**
 * Searches for names while the user types. `search` stores its results, and handles an empty text
 * itself. It resolves to false if it has failed.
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
    /** The text is too short or too long for a name. */
    isInvalid: text !== '' && !isSearchable(text),
    isSearching,
    hasFailed,
    reload: () => load(),
  };
}
