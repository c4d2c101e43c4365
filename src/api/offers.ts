import * as t from '../core/actionTypes';
import {
  BONUS_TREE,
  DEPOSIT_OFFERS,
  GET_BANNERS,
  LEAGUE_PAGE_CONTEST_BANNER,
  RECENT_ACTIVITIES,
} from '../core/endpoints';
import type { DepositOffer } from '../core/records/offers';
import type { ContestBanner } from '../core/records/social';
import type { Activity, BonusTree, OfferBanner, WebGame } from '../core/records/user';
import { serverTime } from '../core/serverTime';
import type { Thunk } from '../core/store';
import { get, getList, getOrDefault, requestConfigs, thunk } from './http/request';
import { failureToast, UNABLE_TO_PROCESS } from './toast';

export const getContestBannerData = (): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await get<ContestBanner | never[]>(LEAGUE_PAGE_CONTEST_BANNER);
    if (!response.ok) return;
    // An empty list means that there is no banner. In the Redux store, it means "not loaded".
    const data = Array.isArray(response.data) ? {} : response.data;
    dispatch({ type: t.CONTEST_BANNER_DATA, data });
  });

const bare = { config: requestConfigs.bare };

/** In ms. Home and the wallet wait for the offers before they show other content. */
const TIMEOUT = 10_000;

interface BannersResponse {
  offers?: { banners?: OfferBanner[] };
  games?: WebGame[];
  zvt_banner_enabled?: boolean;
}

/**
 * Loads the offer banners and web games into the Redux store. For deposit offers, use `getoffers`.
 */
export const getOffers = (): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await get<BannersResponse>(GET_BANNERS, { ...bare, timeout: TIMEOUT });
    if (!response.ok) {
      dispatch({ type: t.GET_OFFERS, unableToFetch: true });
      return;
    }
    const { offers, games, zvt_banner_enabled: zvtenabled } = response.data;
    const images = offers?.banners;
    dispatch({ type: t.GET_OFFERS, images, now: serverTime(), games, zvtenabled });
  });

const contentTypeOnly = { config: requestConfigs.contentTypeOnly };

/** With `isQuiet`, a failure is not shown. For polls after the first. */
export const getRecentActivities = (isQuiet = false): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await getList<Activity>(RECENT_ACTIVITIES, contentTypeOnly);
    if (response.ok) dispatch({ type: t.RECENT_ACTIVITIES, activity: response.data });
    if (response.failed && !isQuiet) dispatch(failureToast(...UNABLE_TO_PROCESS, response.data));
  });

export const getBonusTree = (): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await get<BonusTree>(BONUS_TREE, contentTypeOnly);
    if (response.ok) dispatch({ type: t.BONUS_TREE, bonusTree: response.data });
    if (response.failed) dispatch(failureToast(...UNABLE_TO_PROCESS, response.data));
    return response.ok;
  });

interface DepositOffersResponse {
  offers?: { deposit_offers?: DepositOffer[] };
}

/**
 * Loads the deposit offers, and passes them to `onOffers`. For banners and games, use `getOffers`.
 */
export const getoffers = (
  onOffers: (response: { status: number; data: DepositOffersResponse }) => void,
): Thunk<Promise<void>> =>
  thunk(async () => {
    const response = await getOrDefault<DepositOffersResponse>(
      DEPOSIT_OFFERS,
      {},
      { ...bare, timeout: TIMEOUT },
    );
    // "Not found" means that the user has no offers.
    if (!response.failed) onOffers(response.ok ? { ...response, status: 200 } : response);
  });
