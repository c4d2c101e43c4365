import type { ReactNode } from 'react';

import { EmptyState } from '../../../ui/EmptyState';
import { Loader } from '../../../ui/Loader';
import { emptyFaceAnimation } from './emptyFaceAnimation';
import type { RoomState } from './Room';

/** Returns undefined if the chat has entries. */
export function chatPlaceholder(
  { messages, isRefused }: RoomState,
  entries: readonly unknown[],
  loading: string,
  empty: ReactNode = <NoMessages />,
): ReactNode {
  if (entries.length > 0) return undefined;
  return messages || isRefused ? (
    empty
  ) : (
    <Loader description={loading} contentName="The messages" />
  );
}

interface NoMessagesProps {
  description?: string;
}

export const NoMessages = ({
  description = 'Share match info or find new Rivals here !',
}: NoMessagesProps) => (
  <EmptyState
    imageType="json"
    imageUrl={emptyFaceAnimation}
    width={100}
    height={100}
    description={description}
  />
);
