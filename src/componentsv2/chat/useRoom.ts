import { useEffect, useEffectEvent, useState } from 'react';

import { type ChatMessage, getMessages, hearMessages, MESSAGE_PAGE } from '../../api/chat/messages';
import type { Id } from '../../core/records/id';
import { usePending } from '../../ui/usePending';
import { withNewest, withOlder } from './messages';

/** A room's messages, the newest first: missing until they are there, or while they do not come. */
export function useRoom(chatId: string, userId: Id) {
  const [messages, setMessages] = useState<ChatMessage[]>();
  const [hasFailed, setFailed] = useState(false);
  const [isWhole, setWhole] = useState(false);

  const readNewest = useEffectEvent(() =>
    getMessages(chatId, 0, userId).then(
      (page) => {
        setMessages((held = []) => withNewest(held, page));
        setWhole(page.length < MESSAGE_PAGE);
        setFailed(false);
      },
      () => setFailed(true),
    ),
  );
  useEffect(() => {
    void readNewest();
    return hearMessages(chatId, (message) => {
      if (message) setMessages((held = []) => withOlder([message], held));
      void readNewest();
    });
  }, [chatId]);

  const [isLoadingMore, loadMore] = usePending(async () => {
    if (!messages || isWhole) return;
    const page = await getMessages(chatId, messages.length, userId).catch(() => undefined);
    if (!page) return;
    setMessages((held = []) => withOlder(held, page));
    if (page.length < MESSAGE_PAGE) setWhole(true);
  });
  return { messages, hasFailed: hasFailed && !messages, isLoadingMore, loadMore };
}
