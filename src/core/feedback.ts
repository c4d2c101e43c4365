import { getAsyncStorageItem, storeData } from './storage';
import { wholeDaysSince } from './time';

/** How the user rated the app, and when each screen last asked for it. */
interface FeedbackRecord {
  /** 1 to 5; 0 when the question was closed. */
  rate?: number;
  ratedOn?: string;
  /** By the name of the screen. */
  [askedOn: string]: string | number | undefined;
}

const KEY = 'ratingObj';
/** In days: after an answer, and after a question that got none. */
const DAYS_BEFORE_NEXT_REQUEST = { rated: 45, dismissed: 14 };

/** Whether the user may be asked again. */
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

/** What else is known of it stays. */
export async function storeFeedback(changes: FeedbackRecord): Promise<void> {
  const record = await getAsyncStorageItem<FeedbackRecord>(KEY);
  await storeData(KEY, JSON.stringify({ ...record, ...changes }));
}
