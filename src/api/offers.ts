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
import type { Task } from '../core/store';
import { get, getList, getOr, shapes, task } from './http/request';
import { failureToast, UNABLE } from './toast';

export const getContestBannerData = (): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await get<ContestBanner | never[]>(LEAGUE_PAGE_CONTEST_BANNER);
    if (!answer.ok) return;
    // An empty list says that there is none; in the store, that nobody knows yet.
    const data = Array.isArray(answer.data) ? {} : answer.data;
    dispatch({ type: t.CONTEST_BANNER_DATA, data });
  });

const bare = { shape: shapes.bare };

/** In ms. Home and the wallet wait for the offers before they show other things. */
const TIMEOUT = 10_000;

interface BannersAnswer {
  offers?: { banners?: OfferBanner[] };
  games?: WebGame[];
  zvt_banner_enabled?: boolean;
}

export const getOffers = (): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await get<BannersAnswer>(GET_BANNERS, { ...bare, timeout: TIMEOUT });
    if (!answer.ok) {
      dispatch({ type: t.GET_OFFERS, unableToFetch: true });
      return;
    }
    const { offers, games, zvt_banner_enabled: zvtenabled } = answer.data;
    const images = offers?.banners;
    dispatch({ type: t.GET_OFFERS, images, now: serverTime(), games, zvtenabled });
  });

const contentTypeOnly = { shape: shapes.contentTypeOnly };

/** Polls are quiet after the first: its failure has been told. */
export const getRecentActivities = (isQuiet = false): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await getList<Activity>(RECENT_ACTIVITIES, contentTypeOnly);
    if (answer.ok) dispatch({ type: t.RECENT_ACTIVITIES, activity: answer.data });
    if (answer.failed && !isQuiet) dispatch(failureToast(...UNABLE, answer.data));
  });

export const getBonusTree = (): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const answer = await get<BonusTree>(BONUS_TREE, contentTypeOnly);
    if (answer.ok) dispatch({ type: t.BONUS_TREE, bonusTree: answer.data });
    if (answer.failed) dispatch(failureToast(...UNABLE, answer.data));
    return answer.ok;
  });

interface DepositOffersAnswer {
  offers?: { deposit_offers?: DepositOffer[] };
}

export const getoffers = (
  onOffers: (answer: { status: number; data: DepositOffersAnswer }) => void,
): Task<Promise<void>> =>
  task(async () => {
    const answer = await getOr<DepositOffersAnswer>(
      DEPOSIT_OFFERS,
      {},
      { ...bare, timeout: TIMEOUT },
    );
    // "Not found" means that there are none.
    if (!answer.failed) onOffers(answer.ok ? { ...answer, status: 200 } : answer);
  });
