import dayjs from 'dayjs';

import { orderBy } from '../../../core/lists';
import type { SeasonMission } from '../../../core/records/user';
import { levelColors } from '../../../ui/theme/levelColors';

const progressOf = ({ user_progress }: SeasonMission): number => user_progress || 0;

/** Missions in progress come first, sorted by progress. Completed ones come last. */
export function sortMissions(missions: readonly SeasonMission[]): SeasonMission[] {
  const sorted = orderBy(missions, progressOf);
  const isDone = (mission: SeasonMission) => progressOf(mission) === 100;
  return [...sorted.filter(isDone), ...sorted.filter((mission) => !isDone(mission))].reverse();
}

export function rewardsAmount({ mission_details: details }: SeasonMission): string {
  if (details?.reward_type === 'xp') return `xp ${details.xp ?? 0}`;
  return details?.reward ? `Rs. ${details.reward}` : '';
}

/** Returns the mission's own colour, or that of the level with its index in the list. */
export const getMissionColor = (
  { mission_details }: SeasonMission,
  index: number,
): string | undefined => mission_details?.color || levelColors[index + 1];

/** Returns undefined for the last two days, which have a countdown. */
export function formatDaysLeft(end: string | undefined, now: Date): string | undefined {
  const days = dayjs(end ?? Number.NaN).diff(now, 'day');
  if (!(days > 1)) return undefined;
  return `Ends in ${days}d ${dayjs(end).diff(now, 'hour') - 24 * days}h`;
}
