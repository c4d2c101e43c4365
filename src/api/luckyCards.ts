/*
 * Keeps the list of surprise cards in storage and opens a card for its bonus. An opening is
 * posted, and unless it plainly succeeded, the list decides whether the card is open after all.
 * Success calls back, then stores the time and refreshes the list and the wallet without waiting
 * for them; a failure is only reported to analytics.
 */
import dayjs from 'dayjs';

import { callAllEvents } from '../core/analytics';
import { SURPRISE_BONUS } from '../core/endpoints';
import { sameId } from '../core/records/id';
import type { LuckyCard } from '../core/records/wallet';
import { storeData } from '../core/storage/storage';
import type { Thunk } from '../core/store';
import { getOrDefault, post, getFailureReason, thunk, type ServerTexts } from './http/request';
import { recover, STILL_CHECKING } from './payments/lostResponses';
import { oneAtATime, openingCard } from './payments/moneyOperations';
import { getWalletInfo } from './wallet';

export const getSurpriseBonusList = (): Thunk<Promise<boolean>> =>
  thunk(async () => {
    const response = await getOrDefault<{ cards?: unknown[] }>(SURPRISE_BONUS, {});
    // A failed request leaves the stored list as it was, while an answer without cards replaces it
    // with an empty one.
    if (response.ok) void storeData('surpriseGiftCards', JSON.stringify(response.data.cards ?? []));
    return response.ok;
  });

/** Calls `onOpen` once the user has the card's bonus. */
export const openSurpriseBonus = oneAtATime(
  (card: LuckyCard, onOpen?: () => void): Thunk<Promise<void>> =>
    thunk(async (dispatch) => {
      const body = { bonus_ref_id: card.bonus_id, amount: card.amount };
      const findOpen = async () => {
        const list = await getOrDefault<{ cards?: LuckyCard[] }>(SURPRISE_BONUS, {});
        // Undefined says that the list could not be read, null below that it was read and does not
        // show this card as open. The two must stay apart for the search after a lost answer; the
        // check after it treats them alike.
        if (!list.ok) return undefined;
        const isOpen = ({ bonus_id, is_open }: LuckyCard) =>
          is_open && sameId(bonus_id, card.bonus_id);
        return list.data.cards?.find(isOpen) ?? null;
      };
      // The post is started here, a single time: what is handed on is the running request and not
      // a way to send it again.
      const sent = post<LuckyCard>(SURPRISE_BONUS, body);
      const response = await recover<LuckyCard, ServerTexts>(sent, findOpen, STILL_CHECKING);
      // The user may have opened it on another phone.
      if (!response.ok && !(await findOpen())) {
        const reason = getFailureReason(response);
        callAllEvents('lucky_cards_failed', false, { reason, ...body });
        return;
      }
      onOpen?.();
      void storeData('surpriseCardLastOpened', dayjs().format());
      void dispatch(getSurpriseBonusList());
      void dispatch(getWalletInfo());
      callAllEvents('lucky_cards_success', false, {
        body: JSON.stringify(response.data),
        status: response.status,
        ...body,
      });
    }),
  ({ bonus_id }) => openingCard(bonus_id),
);
