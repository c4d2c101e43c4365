import dayjs from 'dayjs';

import { exactNumber } from '../../core/format/exactNumber';
import { type Id, sameId } from '../../core/records/id';
import type { LeagueOfferData } from '../../core/records/toast';
import type { Navigation } from '../../shell/NavigationService';

/** Push messages contain only strings, and any field may be missing. */
const text = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

const idOf = (value: unknown): Id => exactNumber(text(value));

interface OfferWindow {
  /** False once the match has started. */
  isOpen: boolean;
  /** How much of the time is left. 60 if unknown. */
  percentage: number;
}

/** An offer runs from `code_enabled_time` until the match starts. */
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
 * Opens the offered league and asks the user to join. If the screen already shows the match, it
 * passes `switchTab` and joins the league itself.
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
