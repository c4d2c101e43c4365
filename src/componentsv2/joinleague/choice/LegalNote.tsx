import { TextView } from '../../../ui/TextView';

export const LegalNote = () => (
  <TextView extraSmall opacity={0.6} lineHeight={16}>
    By joining this contest, you accept Zorvani&apos;s T&amp;C and confirm that you are not a
    resident of Andhra Pradesh, Assam, Odisha, Sikkim, Nagaland or Telangana.
  </TextView>
);
