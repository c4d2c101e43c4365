import type { Id } from '../../../../core/records/id';
import { appStorage, storeData } from '../../../../core/storage';
import { crashLog } from '../../../../platform/crashLog';

const SEEN = 'elasticLeagueInfoModal';

/** Whether the introduction is due: once for each sport. From then on it is not. */
export async function shouldShowElasticIntro(sportId: Id | undefined): Promise<boolean> {
  if (!sportId) return false;
  let seen: Record<string, string>;
  try {
    seen = JSON.parse((await appStorage.get(SEEN)) ?? '{}');
  } catch (fault) {
    // Without it the league is entered all the same.
    crashLog.recordError(fault);
    return false;
  }
  if (seen[String(sportId)]) return false;
  void storeData(SEEN, JSON.stringify({ ...seen, [String(sportId)]: 'exists' }));
  return true;
}
