import dayjs from 'dayjs';

import { useServerNow } from '../../../../ui/useServerNow';

/** When an offer ends, as long as that lies ahead. */
export function useOfferEnd(endsAt?: string, serverTimeDiff?: number): string | undefined {
  const end = dayjs(endsAt ?? Number.NaN).valueOf();
  return useServerNow([end], serverTimeDiff) < end ? endsAt : undefined;
}
