import type { Id } from '../../../../core/records/id';
import { appStorage, storeData } from '../../../../core/storage';
import { crashLog } from '../../../../platform/crashLog';

const SHOWN_SPORTS_KEY = 'elasticLeagueInfoModal';

/** Whether the introduction is due: once for each sport. From then on it is not. */
export async function shouldShowElasticIntro(sportId: Id | undefined): Promise<boolean> {
  if (!sportId) return false;
  let shownSports: Record<string, string>;
  try {
    shownSports = JSON.parse((await appStorage.get(SHOWN_SPORTS_KEY)) ?? '{}');
  } catch (error) {
    // Without it the league is entered all the same.
    crashLog.recordError(error);
    return false;
  }
  if (shownSports[String(sportId)]) return false;
  void storeData(SHOWN_SPORTS_KEY, JSON.stringify({ ...shownSports, [String(sportId)]: 'exists' }));
  return true;
}
