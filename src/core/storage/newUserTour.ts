import { retrieveItem } from './retrieveItem';
import { storeData } from './storage';

/** Removed from the storage at a logout. */
export const tourKey = 'tooltipCoachMarkASData';

/** Called with false after a sign-up, and with true after the first joined league. */
export const storeTourCompleted = (isCompleted: boolean): Promise<void> =>
  storeData(tourKey, JSON.stringify({ tooltipCoachMarkFlowCompleted: isCompleted }));

/** True from the sign-up until the user has joined a first league. */
export async function isTourPending(): Promise<boolean> {
  const tour = await retrieveItem(tourKey);
  if (typeof tour !== 'object' || tour === null) return false;
  return !('tooltipCoachMarkFlowCompleted' in tour && tour.tooltipCoachMarkFlowCompleted === true);
}
