import dayjs from 'dayjs';

import { orderBy } from '../../../core/lists';
import type { SeasonMission } from '../../../core/records/user';
import { levelColors } from '../../../ui/levelColors';

const progressOf = ({ user_progress }: SeasonMission): number => user_progress || 0;

/** What is under way, the nearest to its end first, then what is done. */
export function orderMissions(missions: readonly SeasonMission[]): SeasonMission[] {
  const rising = orderBy(missions, progressOf);
  const isDone = (mission: SeasonMission) => progressOf(mission) === 100;
  return [...rising.filter(isDone), ...rising.filter((mission) => !isDone(mission))].reverse();
}

export function rewardsAmount({ mission_details: details }: SeasonMission): string {
  if (details?.reward_type === 'xp') return `xp ${details.xp ?? 0}`;
  return details?.reward ? `Rs. ${details.reward}` : '';
}

/** The mission's own, or that of the level with its place in the list. */
export const colourOf = ({ mission_details }: SeasonMission, place: number): string | undefined =>
  mission_details?.color || levelColors[place + 1];

/** Whether dark text can be read better on a colour than white, by the rules for readable web pages. */
export function isBright(colour = ''): boolean {
  const [, ...parts] = /^#([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i.exec(colour) ?? [];
  const [red = 0, green = 0, blue = 0] = parts.map((part) => {
    const value = parseInt(part, 16) / 255;
    return value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4;
  });
  const brightness = 0.2126 * red + 0.7152 * green + 0.0722 * blue;
  return (brightness + 0.05) ** 2 > 1.05 * 0.055;
}

/** While days are left. The last ones are counted down. */
export function daysLeft(end: string | undefined, now: Date): string | undefined {
  const days = dayjs(end ?? Number.NaN).diff(now, 'day');
  if (!(days > 1)) return undefined;
  return `Ends in ${days}d ${dayjs(end).diff(now, 'hour') - 24 * days}h`;
}
