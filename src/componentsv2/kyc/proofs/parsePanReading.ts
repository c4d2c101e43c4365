import type { PanExtract } from '../../../api/kyc';
import type { PanFields } from './proofFields';

/** Further readings are ignored until the app restarts. */
const MAX_READINGS = 2;
let readingCount = 0;

/**
 * Returns "unclear" if the user has to take another photo, and null if there is nothing to fill in.
 */
export function parsePanReading(response: PanExtract | undefined): PanFields | 'unclear' | null {
  if (!response || readingCount >= MAX_READINGS) return null;
  readingCount += 1;
  const { panNumber, fullName, dateOfBirth } = response;
  if (!panNumber) return 'unclear';
  if (!fullName || !dateOfBirth) return null;
  const [date = '', month = '', year = ''] = dateOfBirth.split('/');
  return { panName: fullName.replaceAll('DEPARTMENT ', ''), panNumber, date, month, year };
}
