import dayjs from 'dayjs';

import { serverTimeFrom } from '../core/time';
import { useClockAhead, useServerNow } from './useServerNow';

/** By so much two clocks may differ that count as one. */
const SPARE = 5000;

/** The day by the server's clock. The component is drawn anew when the next one has begun. */
export function useToday(): string {
  const dayAt = (now: number) => dayjs(now - SPARE);
  const end = dayAt(serverTimeFrom(useClockAhead())).endOf('day').valueOf() + SPARE;
  return dayAt(useServerNow([end])).format('YYYY-MM-DD');
}
