import { useRef } from 'react';

/**
 * For searches whose answers go into the store: where an older one comes last and takes the place of what
 * is wanted, that is asked for again. What is called answers when the search that it began has; without a
 * text it looks for the last one once more. `onAnswer` hears of answers to what is still wanted.
 */
export function useLatestSearch<Outcome>(
  search: (text: string) => Promise<Outcome>,
  onResponse?: (outcome: Outcome) => void,
): (text?: string) => Promise<void> {
  const latestText = useRef('');
  const isLatestLoaded = useRef(true);

  const load = async (text: string): Promise<void> => {
    latestText.current = text;
    isLatestLoaded.current = false;
    const outcome = await search(text);
    if (text === latestText.current) {
      isLatestLoaded.current = true;
      onResponse?.(outcome);
    } else if (isLatestLoaded.current) await load(latestText.current);
  };
  return (text = latestText.current) => load(text);
}
