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
  const [visibleRows, setVisibleRows] = useState(requests);
  const isNew = ({ id }: ClubJoinRequest) => !visibleRows.some((row) => sameId(row.id, id));
  const rows = isInView ? [...visibleRows, ...requests.filter(isNew)] : requests;
  const isSame = rows.length === visibleRows.length && (isInView || requests === visibleRows);
  if (!isSame) setVisibleRows(rows);
  return rows;
}
