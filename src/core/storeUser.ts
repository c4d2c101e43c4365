import type { UserData } from './records/user';
import { storeData } from './storage';

/** Identity and bank numbers, and what proves them: screens take these from a fresh profile. */
const PRIVATE_FIELDS = new Set([
  'pan_number',
  'pan_name',
  'pan_dob',
  'pan_picture',
  'aadhar_number',
  'aadhar_comments',
  'address_photo_front',
  'address_photo_back',
  'bank_details',
  'account_number',
  'ifsc',
]);

/** Keeps the user's record for the next start. The storage is open to others, so no proof goes there. */
export const storeUser = (userData: UserData): Promise<void> =>
  storeData(
    'userData',
    JSON.stringify(userData, (name, value: unknown) =>
      PRIVATE_FIELDS.has(name) ? undefined : value,
    ),
  );
