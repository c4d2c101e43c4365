import dayjs from 'dayjs';

import * as t from '../core/actionTypes';
import { callAllEvents } from '../core/analytics';
import {
  BONUS_TREE,
  CLAIM_REWARDS,
  GET_BANNERS,
  GET_EVENTS_LIST,
  GET_MY_SERIES_RANK,
  GET_RESTRICTED_STATES,
  GET_SEASON_MISSIONS,
  LEADER_BOARD_RANK,
  RECENT_ACTIVITIES,
  SURPRISE_BONUS,
} from '../core/endpoints';
import { sameId, type Id } from '../core/records/id';
import type {
  Activity,
  BonusTree,
  OfferBanner,
  RestrictedStates,
  Season,
  SeriesLeaderboard,
  SeriesRank,
  TopUserList,
  WebGame,
} from '../core/records/user';
import type { LuckyCard } from '../core/records/wallet';
import { storeData } from '../core/storage';
import type { Task } from '../core/store';
import { outside } from './http/client';
import {
  complete,
  get,
  post,
  reasonOf,
  shapes,
  task,
  withQuery,
  type Answer,
  type ServerTexts,
} from './http/request';
import { looking, oneAtATime, outcome, paying, UNCLEAR } from './money';
import { send } from './send';
import { failureToast, UNABLE } from './toast';
import { getWalletInfo } from './wallet';

const contentTypeOnly = { shape: shapes.contentTypeOnly };
const bare = { shape: shapes.bare };

/** The series leaderboards, or with a tournament's id that tournament's alone, and their top users. */
export const getEventList = (eventRefId?: Id): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await get<SeriesLeaderboard[]>(GET_EVENTS_LIST);
    if (!answer.ok) {
      dispatch(failureToast(...UNABLE, answer.data));
      return;
    }
    const all = Array.isArray(answer.data) ? answer.data : [];
    const kept = eventRefId
      ? all.filter(
          ({ type, ref_id }) =>
            type === 'event_weekly' || (type === 'event' && sameId(ref_id, eventRefId)),
        )
      : all;
    dispatch({ type: t.LEADERBOARD_LIST, leaderBoardList: kept });

    const shown = eventRefId
      ? ['event_weekly', 'event', 'event_monthly']
      : ['weekly', 'event', 'monthly'];
    await Promise.all(
      shown.map((wanted) => {
        const first = kept.find(({ type }) => type === wanted);
        return first?.ref_id
          ? dispatch(getLeaderBoardList(first.ref_id, wanted))
          : Promise.resolve();
      }),
    );
  });

export const getLeaderBoardList = (
  refId: Id,
  type: string,
  onLoaded?: (answer: Answer<TopUserList>) => void,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await get<TopUserList>(
      withQuery(complete(`${GET_EVENTS_LIST}/`, refId), { type }),
    );
    if (!answer.ok) {
      dispatch(failureToast(...UNABLE, answer.data));
      return;
    }
    dispatch({ type: t.LEADERBOARD_TOP_USER_LIST, topUserList: answer.data, ref_id: refId });
    onLoaded?.(answer);
  });

export const getSeriesLeaderboardRank = (): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await get<{ weekly?: SeriesRank }>(GET_MY_SERIES_RANK, bare);
    if (answer.ok) dispatch({ type: t.GET_MY_SERIES_RANK, weeklyRank: answer.data.weekly });
  });

export const leaderBoardCardRank = (
  matchId: Id,
  onResult: (ranks: unknown) => void,
): Task<Promise<void>> =>
  task(async () => {
    const address = withQuery(LEADER_BOARD_RANK, { match_id: matchId });
    const answer = await get<{ data?: unknown }>(address, contentTypeOnly);
    onResult(answer.ok ? (answer.data.data ?? answer.data) : 'failed');
  });

const PATIENCE = 10_000;

interface BannersAnswer {
  offers?: { banners?: OfferBanner[] };
  games?: WebGame[];
  zvt_banner_enabled?: boolean;
}

export const getOffers = (): Task<Promise<void>> =>
  task(async (dispatch) => {
    // The home page waits for them with the user's own matches.
    const answer = await get<BannersAnswer>(GET_BANNERS, { ...bare, patience: PATIENCE });
    if (!answer.ok) {
      dispatch({ type: t.GET_OFFERS, unableToFetch: true });
      return;
    }
    const { offers, games, zvt_banner_enabled: zvtenabled } = answer.data;
    dispatch({ type: t.GET_OFFERS, images: offers?.banners, games, zvtenabled });
  });

export const getRecentActivities = (): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await get<Activity[]>(RECENT_ACTIVITIES, contentTypeOnly);
    if (answer.ok) dispatch({ type: t.RECENT_ACTIVITIES, activity: answer.data });
    if (answer.failed) dispatch(failureToast(...UNABLE, answer.data));
  });

export const getRestrictedStates = (): Task<Promise<void>> =>
  task(async (dispatch) => {
    const address = withQuery(GET_RESTRICTED_STATES, { q: dayjs().format() });
    const answer = await outside.get<RestrictedStates>(address).catch(() => null);
    if (answer?.status === 200) {
      dispatch({ type: t.GET_RESTRICTED_STATES, response: answer.data });
    }
  });

export const getBonusTree = (): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await get<BonusTree>(BONUS_TREE, contentTypeOnly);
    if (answer.ok) dispatch({ type: t.BONUS_TREE, bonusTree: answer.data });
    if (answer.failed) dispatch(failureToast(...UNABLE, answer.data));
  });

export const claimBonusTree = (offerId: Id): Task<Promise<void>> =>
  task(async (dispatch) => {
    const address = withQuery(BONUS_TREE, { offer_id: offerId });
    const answer = await post(address, undefined, contentTypeOnly);
    if (answer.ok) await dispatch(getBonusTree());
    if (answer.failed) dispatch(failureToast(...UNABLE, answer.data));
  });

export const getSurpriseBonusList = (): Task<Promise<void>> =>
  task(async () => {
    const answer = await get<{ cards?: unknown[] }>(SURPRISE_BONUS);
    if (!answer.ok) return;
    void storeData('surpriseGiftCards', JSON.stringify(answer.data.cards ?? []));
  });

/** `onOpen` hears that the card's bonus is the user's now. */
export const openSurpriseBonus = oneAtATime(
  (card: LuckyCard, onOpen?: () => void): Task<Promise<void>> =>
    task(async (dispatch) => {
      const body = { bonus_ref_id: card.bonus_id, amount: card.amount };
      const answer = await outcome<LuckyCard, ServerTexts>(
        post(SURPRISE_BONUS, body, paying),
        async () => {
          const list = await get<{ cards?: LuckyCard[] }>(SURPRISE_BONUS, looking);
          if (!list.ok) return undefined;
          const isOpen = ({ bonus_id, is_open }: LuckyCard) =>
            is_open && sameId(bonus_id, card.bonus_id);
          return list.data.cards?.find(isOpen) ?? null;
        },
        UNCLEAR,
      );
      if (!answer.ok) {
        const reason = reasonOf(answer);
        callAllEvents('lucky_cards_failed', false, { reason, ...body });
        return;
      }
      onOpen?.();
      void storeData('surpriseCardLastOpened', dayjs().format());
      void dispatch(getSurpriseBonusList());
      void dispatch(getWalletInfo());
      callAllEvents('lucky_cards_success', false, {
        body: JSON.stringify(answer.data),
        status: answer.status,
        ...body,
      });
    }),
);

export const seasonMissions = (userId: Id): Task<Promise<void>> =>
  task(async (dispatch) => {
    const address = withQuery(GET_SEASON_MISSIONS, { user_id: userId });
    const answer = await get<Season[]>(address, contentTypeOnly);
    if (answer.ok) dispatch({ type: t.SEASON_MISSIONS, season: answer.data });
  });

export const claimRewards = (missionId: Id, userId: Id): Task<Promise<void>> =>
  task(async (dispatch) => {
    const address = withQuery(CLAIM_REWARDS, { user_id: userId, mission_id: missionId });
    const answer = await post<unknown>(address, undefined, contentTypeOnly);
    if (!answer.ok) return;
    void dispatch(seasonMissions(userId));
    dispatch({ type: t.CLAIM_REWARDS, claimed: answer.data });
  });

export const showLeaderboarAnimanation = (show: boolean): Task =>
  send({ type: t.HIDE_ANIMANATION, show });

export const CoachMarkSteps = (coachMarkStep: number): Task =>
  send({ type: t.COACHMARKS_STEPS, coachMarkStep });

export const TooltipCoachMarkSteps = (tooltipCoachMarkStep: number): Task =>
  send({ type: t.TOOLTIP_COACHMARKS_STEPS, tooltipCoachMarkStep });

export const setCoachMarks = (): Task => send({ type: t.COACHMARKS_STATUS });

export const setTooltipCoachMarks = (tooltipCoachMarkStatus = false): Task =>
  send({ type: t.TOOLTIP_COACHMARKS_STATUS, tooltipCoachMarkStatus });

export const showPerqsSwipe = (): Task => send({ type: t.SHOW_SWIPE_SHARE });
