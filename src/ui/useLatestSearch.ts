import { useRef } from 'react';

/**
 * For searches whose answers go into the store: where an older one comes last and takes the place of what
 * is wanted, that is asked for again. What is called answers when the search that it began has; without a
 * text it looks for the last one once more. `onAnswer` hears of answers to what is still wanted.
 */
export function useLatestSearch<Outcome>(
  ask: (text: string) => Promise<Outcome>,
  onResponse?: (outcome: Outcome) => void,
): (text?: string) => Promise<void> {
  const wanted = useRef('');
  const isAnswered = useRef(true);

  const load = async (text: string): Promise<void> => {
    wanted.current = text;
    isAnswered.current = false;
    const outcome = await ask(text);
    if (text === wanted.current) {
      isAnswered.current = true;
      onResponse?.(outcome);
    } else if (isAnswered.current) await load(wanted.current);
  };
  return (text = wanted.current) => load(text);
}
