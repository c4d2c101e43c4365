import type { XpTask } from '../../../core/records/social';

/** The day's bonus for all the others. It shows only while it can be claimed. */
export const isExtraTask = ({ category, name }: XpTask): boolean =>
  category === 'extra xp' || name === 'Extra Xp';

/** The server has to say that it was not claimed yet. */
export const isClaimable = ({ is_completed, xp_claimed }: XpTask): boolean =>
  is_completed === true && xp_claimed === false;

/** What has been claimed is ticked off, so every row keeps room for a tick. */
export const hasClaimedTasks = (tasks: readonly XpTask[]): boolean =>
  tasks.some(({ is_completed, xp_claimed }) => is_completed && xp_claimed);
