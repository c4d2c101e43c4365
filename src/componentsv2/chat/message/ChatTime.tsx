import dayjs from 'dayjs';

import { formatOrdinalDate } from '../../../core/formatOrdinalDate';
import { useToday } from '../../../ui/useToday';

interface ChatTimeProps {
  at?: string;
  /** The format of other days. */
  earlier?: string;
}

/** A time as all chats tell it, to stand in a text: without the day when it is today. */
export function ChatTime({ at, earlier = 'MMM Do, h:mma' }: ChatTimeProps) {
  const isToday = dayjs(at).isSame(useToday(), 'day');
  return formatOrdinalDate(at, isToday ? 'h:mma' : earlier);
}
