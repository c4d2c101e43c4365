import dayjs from 'dayjs';

import { serverTimeFrom } from '../core/time';
import { useClockAhead, useServerNow } from './useServerNow';

/** By so much two clocks may differ that count as one. */
const CLOCK_TOLERANCE = 5000;

/** The day by the server's clock. The component is drawn anew when the next one has begun. */
export function useToday(): string {
  const dayAt = (now: number) => dayjs(now - CLOCK_TOLERANCE);
  const end = dayAt(serverTimeFrom(useClockAhead())).endOf('day').valueOf() + CLOCK_TOLERANCE;
  return dayAt(useServerNow([end])).format('YYYY-MM-DD');
}
