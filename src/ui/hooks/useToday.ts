import dayjs from 'dayjs';

import { serverTimeFrom } from '../../core/format/time';
import { useClockAhead, useServerNow } from './useServerNow';

/** In ms. The estimated server time may be this far ahead. */
const CLOCK_TOLERANCE = 5000;

/** Returns the date on the server as YYYY-MM-DD, and updates after midnight. */
export function useToday(): string {
  const dayAt = (now: number) => dayjs(now - CLOCK_TOLERANCE);
  const end = dayAt(serverTimeFrom(useClockAhead())).endOf('day').valueOf() + CLOCK_TOLERANCE;
  return dayAt(useServerNow([end])).format('YYYY-MM-DD');
}
