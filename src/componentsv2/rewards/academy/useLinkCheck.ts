import { useRef, useState } from 'react';

import { getLinkMetadata } from '../../../api/academy';
import type { ArticlePage } from '../../../core/records/academy';
import { useEnsureLoaded } from '../../../ui/useEnsureLoaded';
import { hasLink } from './linkText';

const format = 'Enter a valid url in format of https://www.example.com/abc';

/** The link that the user enters, and what its page says of itself. Only the latest text counts. */
export function useLinkCheck(isOwn: boolean) {
  const [link, setLink] = useState('');
  const [message, setMessage] = useState('');
  const [page, setPage] = useState<ArticlePage>();
  const [isUnclear, setUnclear] = useState(false);
  const latest = useRef('');

  const look = async (text: string) => {
    const found = await getLinkMetadata(text);
    if (latest.current !== text) return;
    setPage(found ?? undefined);
    setUnclear(found === undefined);
    if (found === undefined) setMessage('Still checking your link. Please wait…');
    else setMessage(found ? '' : format);
  };
  useEnsureLoaded(!isUnclear, () => look(latest.current));

  const change = async (text: string) => {
    if (text === latest.current) return;
    latest.current = text;
    setLink(text);
    setPage(undefined);
    setUnclear(false);
    if (!hasLink(text, isOwn)) {
      if (text) setMessage(format);
      return;
    }
    setMessage('');
    await look(text);
  };

  return { link, message, setMessage, page, change: (text: string) => void change(text) };
}
