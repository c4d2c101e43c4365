import dayjs from 'dayjs';

import { exactNumber } from '../core/exactNumber';
import { type Id, sameId } from '../core/records/id';
import type { LeagueOfferData } from '../core/records/toast';
import type { Navigation } from '../shell/NavigationService';

/** Push messages carry everything as text, and may lack any of it. */
const text = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

const idOf = (value: unknown): Id => exactNumber(text(value));

interface OfferWindow {
  /** The match has not started. */
  isOpen: boolean;
  /** How much of the window is left, or a fixed share when that is not known. */
  percentage: number;
}

/** Where an offer stands that runs from `code_enabled_time` until the match starts. */
export function offerWindow(offer: LeagueOfferData, now: number): OfferWindow {
  const start = text(offer.match_start_time);
  const opening = text(offer.code_enabled_time);
  const left = start ? dayjs(start).diff(now, 'second', true) : 0;
  const whole = start && opening ? dayjs(start).diff(opening, 'second', true) : 0;
  const share = left && whole ? (left / whole) * 100 : 60;
  return { isOpen: left > 0, percentage: Math.min(Math.max(share, 0), 100) };
}

export const offerTexts = (offer: LeagueOfferData) => ({
  reward: text(offer.reward_text),
  matchName: text(offer.match_name_text),
  slotsLeft: text(offer.slots_left),
  start: text(offer.match_start_time),
});

export type SwitchTab = (tab: string, leagueId?: string) => void;

/**
 * Leads to the offered league, which then asks to be joined. The screen that shows its match already
 * gives `switchTab` and joins by itself.
 */
export function openOffer(
  offer: LeagueOfferData,
  navigation: Navigation<object>,
  switchTab?: SwitchTab,
): void {
  const matchId = idOf(offer.match_id);
  const current = navigation.getParam<Id>('matchId');
  const isElsewhere = current != null && !sameId(current, matchId);
  if (current != null && !isElsewhere && switchTab) {
    switchTab('leagues', text(offer.league_id));
    return;
  }
  if (isElsewhere) navigation.goBack();
  navigation.navigate('Leagues', {
    matchId,
    sport_id: Number(text(offer.sport_id)) || 1,
    fromComponent: 'chat',
    toast: true,
    league_id: idOf(offer.league_id),
    invitedAt: Date.now(),
    leagueCode: undefined,
    activeTab: 'leagues',
  });
}
