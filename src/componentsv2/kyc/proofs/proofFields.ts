import type { UserData } from '../../../core/records/user';
import type { WithdrawalAccount } from '../../../core/records/wallet';
import type { CardPhoto } from '../photo/acceptPhoto';

/** The status that a form reports once its proof is saved. */
export const SAVED = 100;

export interface EmailFields {
  email: string;
  confirmEmail: string;
}

export interface PanFields {
  panName: string;
  panNumber: string;
  date: string;
  month: string;
  year: string;
}

export interface BankFields {
  accountName: string;
  bankNumber: string;
  reenterbankNumber: string;
  ifscCode: string;
  /** Two-letter code of the branch's state. */
  state: string;
}

export interface AadhaarFields {
  aadhaarNumber: string;
  /** Two-letter code. */
  state: string;
}

export const toEmailFields = ({ email = '' }: UserData): EmailFields => ({
  email,
  confirmEmail: '',
});

export function toPanFields({ pan_name, pan_number, pan_dob }: UserData): PanFields {
  const [year = '', month = '', date = ''] = (pan_dob ?? '').split('-');
  return { panName: pan_name ?? '', panNumber: pan_number ?? '', date, month, year };
}

export function toBankFields(
  { bank_details: bank = {} }: UserData,
  { account_number: number = '' }: WithdrawalAccount,
): BankFields {
  return {
    accountName: bank.name ?? '',
    bankNumber: number,
    reenterbankNumber: number,
    ifscCode: bank.ifsc ?? '',
    state: bank.state ?? '',
  };
}

export const toAadhaarFields = ({ aadhar_number, state }: UserData): AadhaarFields => ({
  aadhaarNumber: aadhar_number ?? '',
  state: state ?? '',
});

export const toStoredPhoto = (imageName: string | undefined): CardPhoto => ({
  imageName: imageName ?? '',
});
