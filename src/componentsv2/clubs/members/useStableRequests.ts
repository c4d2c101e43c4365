import { useState } from 'react';

import { sameId } from '../../../core/records/id';
import type { ClubJoinRequest } from '../../../core/records/social';

/**
 * The requests, each in its place for as long as they are in view, also once it is answered: no tap is for
 * somebody else than who stood under the finger.
 */
export function useStableRequests(
  requests: readonly ClubJoinRequest[],
  isInView: boolean,
): readonly ClubJoinRequest[] {
  const [shown, setShown] = useState(requests);
  const isNew = ({ id }: ClubJoinRequest) => !shown.some((row) => sameId(row.id, id));
  const rows = isInView ? [...shown, ...requests.filter(isNew)] : requests;
  const isSame = rows.length === shown.length && (isInView || requests === shown);
  if (!isSame) setShown(rows);
  return rows;
}
