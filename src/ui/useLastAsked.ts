import { useRef } from 'react';

/**
 * For searches whose answers go into the store: where an older one comes last and takes the place of what
 * is wanted, that is asked for again. What is called answers when the search that it began has.
 */
export function useLastAsked(
  ask: (text: string) => Promise<unknown>,
): (text: string) => Promise<void> {
  const wanted = useRef('');
  const isAnswered = useRef(false);

  const load = async (text: string): Promise<void> => {
    await ask(text);
    if (text === wanted.current) isAnswered.current = true;
    else if (isAnswered.current) await load(wanted.current);
  };
  return (text) => {
    wanted.current = text;
    isAnswered.current = false;
    return load(text);
  };
}
