import * as t from '../core/actionTypes';
import {
  GET_REDEEM_PERQS_OFFERS,
  GET_REDEEMED_OFFERS,
  PURCHASE_REDEEM_PERQS_OFFER,
} from '../core/endpoints';
import type { Id } from '../core/records/id';
import type { RedeemedReward, RewardOffer } from '../core/records/social';
import type { Task } from '../core/store';
import { getList, post, shapes, task } from './http/request';
import { looks } from './looks';
import { certainOutcome, newIn, paying } from './lostAnswers';
import { buyingReward, oneAtATime } from './money';
import { storeRefused, successToast, type StoreRefusal } from './toast';
import { getPerqsCoins } from './wallet';

const uncredentialed = { shape: shapes.uncredentialed };

export const getRedeemPerqsOffers = (): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await getList<RewardOffer>(GET_REDEEM_PERQS_OFFERS, uncredentialed);
    if (answer.ok) dispatch({ type: t.GET_REDEEM_PERQS_OFFERS, Offers: answer.data });
  });

const lookAtBought = looks();

export const getRedeemedOffers = (): Task<Promise<void>> =>
  task(async (dispatch) => {
    const isNews = lookAtBought();
    const answer = await getList<RedeemedReward>(GET_REDEEMED_OFFERS, uncredentialed);
    if (answer.ok && isNews()) dispatch({ type: t.GET_REDEEMED_OFFERS, Offers: answer.data });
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
  ): Task<Promise<void>> =>
    task(async (dispatch) => {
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
      const findReward = await newIn(
        () => getList<RedeemedReward>(GET_REDEEMED_OFFERS, uncredentialed),
        ({ id, claimed_at }) => `${id} ${claimed_at}`,
      );
      const answer = await certainOutcome<object, StoreRefusal>(
        () => post(PURCHASE_REDEEM_PERQS_OFFER, body, { ...paying, ...uncredentialed }),
        findReward &&
          (async () => {
            await dispatch(getPerqsCoins());
            return findReward();
          }),
        { err: 'Your rewards could not be loaded, and nothing was paid. Please try again.' },
      );
      storeRefused(dispatch, answer);
      if (!answer.ok) return;
      const text = 'Go to “Redeemed” page to know more about your reward.';
      dispatch(successToast('Successfully Redeemed your reward', text));
      // The screen that it was bought on may be gone by now, and the store still shows what was.
      void dispatch(getPerqsCoins());
      void dispatch(getRedeemPerqsOffers());
      void dispatch(getRedeemedOffers());
      onDone(true);
    }),
  (rewardId) => buyingReward(rewardId),
);
