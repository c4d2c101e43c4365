import type { PanExtract } from '../../../api/kyc';
import type { PanFields } from './proofFields';

/** In each run of the app. */
const MAX_READINGS = 2;
let readingCount = 0;

/** False once the server has read two photos. The user then types the details. */
export const canReadPan = (): boolean => readingCount < MAX_READINGS;

/**
 * Returns "unclear" if the user has to take another photo, and null if there is nothing to fill in.
 * `response` is undefined if the request failed.
 */
export function parsePanReading(response: PanExtract | undefined): PanFields | 'unclear' | null {
  if (response === undefined) return null;
  readingCount += 1;
  const { panNumber, fullName, dateOfBirth } = response;
  if (!panNumber) return 'unclear';
  if (!fullName || !dateOfBirth) return null;
  const [date = '', month = '', year = ''] = dateOfBirth.split('/');
  return { panName: fullName.replaceAll('DEPARTMENT ', ''), panNumber, date, month, year };
}
