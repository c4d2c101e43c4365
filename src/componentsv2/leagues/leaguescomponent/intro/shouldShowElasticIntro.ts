import type { Id } from '../../../../core/records/id';
import { appStorage, storeData } from '../../../../core/storage/storage';
import { crashLog } from '../../../../platform/crashLog';

const SHOWN_SPORTS_KEY = 'elasticLeagueInfoModal';

/** True on the first call for a sport, which also stores that the intro was shown. */
export async function shouldShowElasticIntro(sportId: Id | undefined): Promise<boolean> {
  if (!sportId) return false;
  let shownSports: Record<string, string>;
  try {
    shownSports = JSON.parse((await appStorage.get(SHOWN_SPORTS_KEY)) ?? '{}');
  } catch (error) {
    // The user can join the league without the intro.
    crashLog.recordError(error);
    return false;
  }
  if (shownSports[String(sportId)]) return false;
  void storeData(SHOWN_SPORTS_KEY, JSON.stringify({ ...shownSports, [String(sportId)]: 'exists' }));
  return true;
}
