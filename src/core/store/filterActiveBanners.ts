import dayjs from 'dayjs';

import type { Device } from '../../platform/device/types';
import type { OfferBanner } from '../records/user';

const expiryOf = ({ expiry }: OfferBanner): number => (expiry ? dayjs(expiry).valueOf() : NaN);

/** Banners must be valid for at least one more second. `now` is in ms. */
export const filterActiveBanners = (
  banners: readonly OfferBanner[],
  now: number,
  os: Device['os'],
): OfferBanner[] =>
  banners.filter(
    (banner) => expiryOf(banner) - now >= 1000 && !(os === 'ios' && banner.onlyAndroid),
  );
