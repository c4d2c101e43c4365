import { retrieveItem } from './retrieveItem';
import { storeData } from './storage';

/** Goes with a user who logs out. */
export const tourKey = 'tooltipCoachMarkASData';

/** A sign-up leaves the tour behind; the first joined league ends it. */
export const storeTourCompleted = (isCompleted: boolean): Promise<void> =>
  storeData(tourKey, JSON.stringify({ tooltipCoachMarkFlowCompleted: isCompleted }));

/** Whether a sign-up has left a tour behind that no joined league has ended yet. */
export async function isTourPending(): Promise<boolean> {
  const tour = await retrieveItem(tourKey);
  if (typeof tour !== 'object' || tour === null) return false;
  return !('tooltipCoachMarkFlowCompleted' in tour && tour.tooltipCoachMarkFlowCompleted === true);
}
