import { useRef, useState } from 'react';

import { getLinkMetadata } from '../../../api/academy';
import type { ArticlePage } from '../../../core/records/academy';
import { useEnsureLoaded } from '../../../ui/hooks/useEnsureLoaded';
import { hasLink } from './linkText';

const FORMAT_ERROR = 'Enter a valid url in format of https://www.example.com/abc';

/** Loads the title and image of the entered link. Responses for earlier texts are dropped. */
export function useLinkCheck(isOwn: boolean) {
  const [link, setLink] = useState('');
  const [message, setMessage] = useState('');
  const [page, setPage] = useState<ArticlePage>();
  const [hasFailed, setFailed] = useState(false);
  const latest = useRef('');

  const loadPage = async (text: string) => {
    const metadata = await getLinkMetadata(text);
    if (latest.current !== text) return;
    setPage(metadata ?? undefined);
    setFailed(metadata === undefined);
    if (metadata === undefined) setMessage('Still checking your link. Please wait…');
    else setMessage(metadata ? '' : FORMAT_ERROR);
  };
  useEnsureLoaded(!hasFailed, () => loadPage(latest.current));

  const change = async (text: string) => {
    if (text === latest.current) return;
    latest.current = text;
    setLink(text);
    setPage(undefined);
    setFailed(false);
    if (!hasLink(text, isOwn)) {
      if (text) setMessage(FORMAT_ERROR);
      return;
    }
    setMessage('');
    await loadPage(text);
  };

  return { link, message, setMessage, page, change: (text: string) => void change(text) };
}
