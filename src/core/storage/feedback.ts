import { wholeDaysSince } from '../format/time';
import { getAsyncStorageItem, storeData } from './storage';

/** The user's last rating of the app, and when each screen has asked for one. */
interface FeedbackRecord {
  /** 1 to 5, or 0 if the user has closed the dialog without a rating. */
  rate?: number;
  ratedOn?: string;
  /** By screen name. */
  [askedOn: string]: string | number | undefined;
}

const KEY = 'ratingObj';
/** In days. */
const DAYS_BEFORE_NEXT_REQUEST = { rated: 45, dismissed: 14 };

/** True if the screen may ask for a rating again. */
export function openFeedbackModal(
  record: FeedbackRecord | null,
  screenName = '',
  now = Date.now(),
): boolean {
  if (!record) return true;
  if (record.rate) return wholeDaysSince(record.ratedOn, now) >= DAYS_BEFORE_NEXT_REQUEST.rated;
  if (!(screenName in record)) return true;
  return wholeDaysSince(String(record[screenName]), now) >= DAYS_BEFORE_NEXT_REQUEST.dismissed;
}

export const shouldOpenFeedbackModal = async (screenName: string): Promise<boolean> =>
  openFeedbackModal(await getAsyncStorageItem<FeedbackRecord>(KEY), screenName);

export async function storeFeedback(changes: FeedbackRecord): Promise<void> {
  const record = await getAsyncStorageItem<FeedbackRecord>(KEY);
  await storeData(KEY, JSON.stringify({ ...record, ...changes }));
}
