import dayjs from 'dayjs';

import { callAllEvents } from '../core/analytics';
import { SURPRISE_BONUS } from '../core/endpoints';
import { sameId } from '../core/records/id';
import type { LuckyCard } from '../core/records/wallet';
import { storeData } from '../core/storage';
import type { Task } from '../core/store';
import { getOr, post, reasonOf, task, type ServerTexts } from './http/request';
import { recover, UNCLEAR } from './lostResponses';
import { oneAtATime, openingCard } from './money';
import { getWalletInfo } from './wallet';

export const getSurpriseBonusList = (): Task<Promise<boolean>> =>
  task(async () => {
    const answer = await getOr<{ cards?: unknown[] }>(SURPRISE_BONUS, {});
    if (answer.ok) void storeData('surpriseGiftCards', JSON.stringify(answer.data.cards ?? []));
    return answer.ok;
  });

/** `onOpen` hears that the card's bonus is the user's now. */
export const openSurpriseBonus = oneAtATime(
  (card: LuckyCard, onOpen?: () => void): Task<Promise<void>> =>
    task(async (dispatch) => {
      const body = { bonus_ref_id: card.bonus_id, amount: card.amount };
      const findOpen = async () => {
        const list = await getOr<{ cards?: LuckyCard[] }>(SURPRISE_BONUS, {});
        if (!list.ok) return undefined;
        const isOpen = ({ bonus_id, is_open }: LuckyCard) =>
          is_open && sameId(bonus_id, card.bonus_id);
        return list.data.cards?.find(isOpen) ?? null;
      };
      const sent = post<LuckyCard>(SURPRISE_BONUS, body);
      const answer = await recover<LuckyCard, ServerTexts>(sent, findOpen, UNCLEAR);
      // Who has opened it on another phone has its bonus, too.
      if (!answer.ok && !(await findOpen())) {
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
  ({ bonus_id }) => openingCard(bonus_id),
);
