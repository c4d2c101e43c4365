import { useRef } from 'react';

/**
 * For searches that store their results in the Redux store. If an older response arrives last and
 * replaces the latest results, the latest text is searched again. The returned function resolves
 * when its search has a response. Without a text, it repeats the last search. `onResponse` is
 * called only for the latest text.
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
