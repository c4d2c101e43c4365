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
const PAUSE = { answered: 45, asked: 14 };

/** Whether the user may be asked again. */
export function openFeedbackModal(
  record: FeedbackRecord | null,
  screenName = '',
  now = Date.now(),
): boolean {
  if (!record) return true;
  if (record.rate) return wholeDaysSince(record.ratedOn, now) >= PAUSE.answered;
  if (!(screenName in record)) return true;
  return wholeDaysSince(String(record[screenName]), now) >= PAUSE.asked;
}

export const shouldOpenFeedbackModal = async (screenName: string): Promise<boolean> =>
  openFeedbackModal(await getAsyncStorageItem<FeedbackRecord>(KEY), screenName);

/** What else is known of it stays. */
export async function storeFeedback(news: FeedbackRecord): Promise<void> {
  const record = await getAsyncStorageItem<FeedbackRecord>(KEY);
  await storeData(KEY, JSON.stringify({ ...record, ...news }));
}
