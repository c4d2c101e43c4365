import dayjs from 'dayjs';

import { useServerNow } from '../../../../ui/useServerNow';

/** When an offer ends, as long as that lies ahead. */
export function useOfferEnd(endsAt?: string): string | undefined {
  const end = dayjs(endsAt ?? Number.NaN).valueOf();
  return useServerNow([end]) < end ? endsAt : undefined;
}
