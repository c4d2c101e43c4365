import * as t from '../core/actionTypes';
import {
  GET_REDEEM_PERQS_OFFERS,
  GET_REDEEMED_OFFERS,
  PURCHASE_REDEEM_PERQS_OFFER,
} from '../core/endpoints';
import { sameId, type Id } from '../core/records/id';
import type { RedeemedReward, RewardOffer } from '../core/records/social';
import type { Thunk } from '../core/store';
import { currentSession } from './http/client';
import { getList, post, requestConfigs, thunk } from './http/request';
import { createStaleGuard } from './http/staleGuard';
import { NOTHING_DONE } from './payments/lostResponses';
import { buyingReward, oneAtATime } from './payments/moneyOperations';
import { findNewIn, readKnownIds, sendPayment } from './payments/pendingPayments';
import { rewardBoughtToast, rewardList, REWARDS_MISSING } from './payments/rewardList';
import { failureToast, type RewardStoreRefusal, showRewardStoreRefusal } from './toast';
import { getPerqsCoins } from './wallet';

const uncredentialed = { config: requestConfigs.uncredentialed };

export const getRedeemPerqsOffers = (): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await getList<RewardOffer>(GET_REDEEM_PERQS_OFFERS, uncredentialed);
    if (response.ok) dispatch({ type: t.GET_REDEEM_PERQS_OFFERS, Offers: response.data });
    return response.ok;
  });

const redeemedStaleGuard = createStaleGuard();

export const getRedeemedOffers = (): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const isFresh = redeemedStaleGuard.begin();
    const response = await getList<RedeemedReward>(GET_REDEEMED_OFFERS, uncredentialed);
    if (response.ok && isFresh()) dispatch({ type: t.GET_REDEEMED_OFFERS, Offers: response.data });
    return response.ok;
  });

export interface DeliveryAddress {
  contactName: string;
  addressLine: string;
  state: string;
  city: string;
  pinCode: string;
  landmark?: string;
  contactNumber: string;
}

export const purchaseRedeemPerqsOffer = oneAtATime(
  (
    rewardId: Id,
    onDone: (bought: true) => void,
    address: DeliveryAddress | null = null,
  ): Thunk<Promise<void>> =>
    thunk(async (dispatch, getState) => {
      const body = {
        reward_id: rewardId,
        ...(address && {
          contact_person_name: address.contactName,
          street: address.addressLine,
          state: address.state,
          city: address.city,
          pincode: address.pinCode,
          landmark: address.landmark,
          mobile_number: address.contactNumber,
        }),
      };
      const findReward = () =>
        getState().socialReducer.RedeemPerqsOffers?.find(({ id }) => sameId(id, rewardId));
      const shownReward = findReward();
      const session = currentSession();
      // The price may have changed since the user read it, for example while typing the address.
      const [isPriceLoaded, knownIds] = await Promise.all([
        dispatch(getRedeemPerqsOffers()),
        readKnownIds(rewardList),
      ]);
      // A logout makes the first request fail, too.
      if (session !== currentSession()) return;
      if (!isPriceLoaded || !knownIds) {
        showRewardStoreRefusal(dispatch, { ...NOTHING_DONE, data: REWARDS_MISSING });
        return;
      }
      const { data, reward_cost: cost } = findReward() ?? shownReward ?? {};
      if (shownReward && cost !== undefined && cost !== shownReward.reward_cost) {
        dispatch(
          failureToast(
            'The price has changed',
            `No Glimmo was deducted. This reward now costs ${cost} Glimmo.`,
          ),
        );
        return;
      }
      const like = { title: data?.title, reward_cost: cost };
      const response = await sendPayment(
        { id: buyingReward(rewardId).name, type: 'reward', like, ...knownIds },
        () =>
          post<RedeemedReward, RewardStoreRefusal>(
            PURCHASE_REDEEM_PERQS_OFFER,
            body,
            uncredentialed,
          ),
        findNewIn(rewardList),
      );
      showRewardStoreRefusal(dispatch, response);
      if (!response.ok) return;
      dispatch(rewardBoughtToast);
      // Updates the Redux store, which other screens show, too.
      void dispatch(getPerqsCoins());
      void dispatch(getRedeemPerqsOffers());
      void dispatch(getRedeemedOffers());
      onDone(true);
    }),
  (rewardId) => buyingReward(rewardId),
);
