import type { PanExtract } from '../../../api/kyc';
import type { PanFields } from './proofFields';

/** How many readings are taken over while the app runs: the service is paid for each. */
const MAX_READINGS = 2;
let readingCount = 0;

/** What the reading of a card's photo fills in; "unclear" when the photo has to be taken again. */
export function parsePanReading(response: PanExtract | undefined): PanFields | 'unclear' | null {
  if (!response || readingCount >= MAX_READINGS) return null;
  readingCount += 1;
  const { panNumber, fullName, dateOfBirth } = response;
  if (!panNumber) return 'unclear';
  if (!fullName || !dateOfBirth) return null;
  const [date = '', month = '', year = ''] = dateOfBirth.split('/');
  return { panName: fullName.replaceAll('DEPARTMENT ', ''), panNumber, date, month, year };
}
