import type { DeliveryAddress } from '../../../api/rewardStore';

export type AddressField = keyof Required<DeliveryAddress>;
type Entry = AddressField | 'agreement';

interface AddressForm {
  values: Required<DeliveryAddress>;
  agreement: boolean;
  /** A field is missing until the user has filled it in. */
  isWrong: Partial<Record<Entry, boolean>>;
}

export const emptyForm: AddressForm = {
  values: {
    contactName: '',
    addressLine: '',
    state: '',
    city: '',
    pinCode: '',
    landmark: '',
    contactNumber: '',
  },
  agreement: false,
  isWrong: {},
};

const required: readonly Entry[] = [
  'contactName',
  'addressLine',
  'state',
  'city',
  'pinCode',
  'contactNumber',
  'agreement',
];

function isInvalid(field: AddressField, text: string): boolean {
  if (field === 'landmark') return false;
  if (!text.trim()) return true;
  if (field === 'pinCode') return text.length !== 6;
  return field === 'contactNumber' && text.length < 10;
}

export const updateField = (form: AddressForm, field: AddressField, text: string): AddressForm => ({
  ...form,
  values: { ...form.values, [field]: text },
  isWrong: { ...form.isWrong, [field]: isInvalid(field, text) },
});

export const updateAgreement = (form: AddressForm, agreement: boolean): AddressForm => ({
  ...form,
  agreement,
  isWrong: { ...form.isWrong, agreement: !agreement },
});

export const isReady = ({ isWrong }: AddressForm): boolean =>
  required.every((entry) => isWrong[entry] === false);
