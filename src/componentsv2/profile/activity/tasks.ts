import type { XpTask } from '../../../core/records/social';

/** The bonus for completing all other tasks of the day. Shown only while it can be claimed. */
export const isExtraTask = ({ category, name }: XpTask): boolean =>
  category === 'extra xp' || name === 'Extra Xp';

/** If the server omits `xp_claimed`, the task cannot be claimed. */
export const isClaimable = ({ is_completed, xp_claimed }: XpTask): boolean =>
  is_completed === true && xp_claimed === false;

/** Claimed tasks have a tick. Then all rows need room for one. */
export const hasClaimedTasks = (tasks: readonly XpTask[]): boolean =>
  tasks.some(({ is_completed, xp_claimed }) => is_completed && xp_claimed);
