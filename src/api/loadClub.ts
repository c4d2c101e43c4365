import { CLUB_DETAILS } from '../core/endpoints';
import type { Id } from '../core/records/id';
import type { Club } from '../core/records/social';
import { getRequired, withQuery } from './http/request';
import { isGone } from './payments/lostResponses';

/** Returns only the id of a deleted club, and undefined if the request failed. */
export async function loadClub(id: Id): Promise<Club | undefined> {
  const response = await getRequired<Club>(withQuery(CLUB_DETAILS, { club_id: id }));
  if (response.ok) return response.data;
  return response.status === 404 && isGone(response) ? { id } : undefined;
}
