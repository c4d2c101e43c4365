import dayjs from 'dayjs';

import { useServerNow } from '../../../../ui/hooks/useServerNow';

/** Returns `endsAt` until that time, then undefined. */
export function useOfferEnd(endsAt?: string): string | undefined {
  const end = dayjs(endsAt ?? Number.NaN).valueOf();
  return useServerNow([end]) < end ? endsAt : undefined;
}
