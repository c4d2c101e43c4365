import dayjs from 'dayjs';

import type { Device } from '../../platform/device/types';
import type { OfferBanner } from '../records/user';

const expiryOf = ({ expiry }: OfferBanner): number => (expiry ? dayjs(expiry).valueOf() : NaN);

/** The banners to show: they run for another whole second at least and are meant for this phone. */
export const filterActiveBanners = (
  banners: readonly OfferBanner[],
  now: number,
  os: Device['os'],
): OfferBanner[] =>
  banners.filter(
    (banner) => expiryOf(banner) - now >= 1000 && !(os === 'ios' && banner.onlyAndroid),
  );
