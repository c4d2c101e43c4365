import { useState } from 'react';

import { sameId } from '../../../core/records/id';
import type { ClubJoinRequest } from '../../../core/records/social';

/**
 * Keeps requests in place while they are visible, even after they were answered. Otherwise a tap
 * could hit the next user's request.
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
