import { sameId, type Id } from '../../../../core/records/id';
import { appStorage, storeData } from '../../../../core/storage/storage';

const STORAGE_KEY = 'leagueOffers';
const MAX_MATCHES = 10;

const storeMatches = (matches: readonly Id[]) => storeData(STORAGE_KEY, JSON.stringify(matches));

/**
 * Returns true if the offers of a match should open automatically: only for new users, once per
 * match, for up to ten matches. Also stores the match, so that the next call returns false.
 */
export async function shouldGreetWithOffers(matchId: Id, isNew: boolean): Promise<boolean> {
  try {
    const greetedMatches: Id[] = JSON.parse((await appStorage.get(STORAGE_KEY)) ?? '[]');
    if (
      !isNew ||
      greetedMatches.length >= MAX_MATCHES ||
      greetedMatches.some((id) => sameId(id, matchId))
    )
      return false;
    await storeMatches([...greetedMatches, matchId]);
  } catch {
    await storeMatches([matchId]);
  }
  return true;
}
