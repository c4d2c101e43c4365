import dayjs from 'dayjs';

import { formatOrdinalDate } from '../../../core/format/formatOrdinalDate';
import { useToday } from '../../../ui/hooks/useToday';

interface ChatTimeProps {
  at?: string;
  /** The format for earlier days. Today, only the time is shown. */
  earlier?: string;
}

/** Renders text without a view, so it must be inside a `TextView`. */
export function ChatTime({ at, earlier = 'MMM Do, h:mma' }: ChatTimeProps) {
  const isToday = dayjs(at).isSame(useToday(), 'day');
  return formatOrdinalDate(at, isToday ? 'h:mma' : earlier);
}
