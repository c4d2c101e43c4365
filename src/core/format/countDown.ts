import dayjs from 'dayjs';

import { serverTimeFrom } from './time';

const twoDigits = (count: number): string => String(count).padStart(2, '0');

/** For less than a minute, such as "00:09". */
export const formatSeconds = (secondsLeft: number): string => `00:${twoDigits(secondsLeft)}`;

function formatCountdown(secondsLeft: number, showSeconds: boolean): string {
  const hours = Math.floor(secondsLeft / 3600);
  const minutes = twoDigits(Math.floor(secondsLeft / 60) % 60);
  const seconds = twoDigits(secondsLeft % 60);
  if (secondsLeft < 60) return `${seconds}s`;
  if (hours === 0) return `${minutes}m ${seconds}s`;
  if (minutes === '00') return `${hours}h`;
  return showSeconds ? `${hours}h ${minutes}m ${seconds}s` : `${hours}h ${minutes}m`;
}

/**
 * Returns the time left until `target`, such as "1h 05m", or "LIVE" if it has passed.
 * `serverTimeDiff` is how many seconds the phone's clock is ahead of the server's.
 */
export function countDown(
  target: string | number | Date,
  serverTimeDiff?: number,
  showSeconds = false,
): string {
  const secondsLeft = dayjs(target).diff(serverTimeFrom(serverTimeDiff), 'second');
  return secondsLeft > 0 ? formatCountdown(secondsLeft, showSeconds) : 'LIVE';
}
