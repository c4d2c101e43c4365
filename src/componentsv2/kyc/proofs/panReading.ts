import type { PanExtract } from '../../../api/kyc';
import type { PanFields } from './records';

/** How many readings are taken over while the app runs: the service is paid for each. */
const ALLOWED = 2;
let taken = 0;

/** What the reading of a card's photo fills in; "unclear" when the photo has to be taken again. */
export function fieldsRead(response: PanExtract | undefined): PanFields | 'unclear' | null {
  if (!response || taken >= ALLOWED) return null;
  taken += 1;
  const { panNumber, fullName, dateOfBirth } = response;
  if (!panNumber) return 'unclear';
  if (!fullName || !dateOfBirth) return null;
  const [date = '', month = '', year = ''] = dateOfBirth.split('/');
  return { panName: fullName.replaceAll('DEPARTMENT ', ''), panNumber, date, month, year };
}
