import type { UserData } from '../records/user';
import { storeData } from './storage';

/** Identity and bank data. Screens load these fields from the server. */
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

/**
 * Stores the user for the next start. The storage is not encrypted, so private fields are left out.
 */
export const storeUser = (userData: UserData): Promise<void> =>
  storeData(
    'userData',
    JSON.stringify(userData, (name, value: unknown) =>
      PRIVATE_FIELDS.has(name) ? undefined : value,
    ),
  );
