import { sameId, type Id } from '../../../../core/records/id';
import { appStorage, storeData } from '../../../../core/storage';

const SEEN = 'leagueOffers';
const MOST = 10;

const remember = (matches: readonly Id[]) => storeData(SEEN, JSON.stringify(matches));

/**
 * Whether the offers of a match open by themselves: for those who are new, once for each match, and for
 * ten matches at most. Whoever asks has had the visit.
 */
export async function shouldGreetWithOffers(matchId: Id, isNew: boolean): Promise<boolean> {
  try {
    const seen: Id[] = JSON.parse((await appStorage.get(SEEN)) ?? '[]');
    if (!isNew || seen.length >= MOST || seen.some((id) => sameId(id, matchId))) return false;
    await remember([...seen, matchId]);
  } catch {
    await remember([matchId]);
  }
  return true;
}
