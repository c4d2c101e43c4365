/*
 * Holds sample contents for each kind of toast, under the names by which they can be chosen. The
 * plain ones differ in isSuccess and length, and the others are told apart by type.
 */
import type { ToastContent } from '../../core/records/toast';

/**
 * Read once when the module loads, so the offer times below don't move on while the app stays
 * open.
 */
const now = Date.now();
/**
 * Turns an offset in seconds into an ISO time: at(-900) is 15 minutes before loading and at(2700)
 * is 45 minutes after it.
 */
const at = (seconds: number) => new Date(now + seconds * 1000).toISOString();

/**
 * The missed offer copies this and changes just the start time, to a minute ago, so the match has
 * already begun.
 */
const offer = {
  match_id: '7',
  league_id: '71',
  code_enabled_time: at(-900),
  match_start_time: at(2700),
  reward_text: 'a free squad worth ₹25 in the Mega league',
  match_name_text: 'Chennai Chargers vs Mumbai Mavericks',
  slots_left: '12',
};

export const toasts: Record<string, ToastContent> = {
  'Success toast': {
    isSuccess: true,
    title: 'Squad saved',
    description: 'Good luck for the match.',
  },
  'Failure toast': {
    title: 'Unable to process your request',
    description: 'Unable to process your request. Please try again later.',
  },
  'Long toast': {
    title: 'The league that you want to join is full',
    description:
      'Another league with the same entry fee and the same prizes has just been opened for this match. Join it from the list.',
  },
  'XP toast': { type: 'xp', xp: 25 },
  'Notification toast': {
    type: 'notification',
    title: 'Line-ups are out for Chennai Chargers vs Mumbai Mavericks',
    description: 'Two of your players sit out. Change your squads before the match starts.',
  },
  'League offer': { type: 'league_offer_modal', offer_data: offer },
  'Missed offer': {
    type: 'league_offer_modal',
    offer_data: { ...offer, match_start_time: at(-60) },
  },
};
