/*
 * Tells the user why sign-in stopped, either because the account is blocked or because the device
 * was last used with another account. One flag picks the whole set of texts and is also passed to
 * the card. The single button reports to `confirmAction`, so the caller decides what leaving or
 * confirming means.
 */
import { supportEmail } from '../../../core/supportEmail';
import { BlockedCard } from '../../../ui/account/BlockedCard';
import { TextView } from '../../../ui/TextView';

interface MultipleAccountsModalProps {
  /** True if the account is blocked. False if the phone belongs to another account. */
  userBlocked: boolean;
  confirmAction: () => void;
}

const blocked = {
  heading: 'Account Blocked',
  text: 'Your account has been blocked for creating multiple accounts and violating our policies.We have forwarded your identity to cyber crime officials for further investigation.',
  label: 'EXIT',
};

const restricted = {
  heading: 'Multiple Accounts restricted.',
  text: 'Multiple accounts has been used in this device recently. Please login again with the last used account in this device.',
  label: 'OKAY',
};

/**
 * `blocked` and `restricted` need the same three keys, since heading, text and button label are
 * read from whichever is chosen.
 */
export function MultipleAccountsModal({ userBlocked, confirmAction }: MultipleAccountsModalProps) {
  const { heading, text, label } = userBlocked ? blocked : restricted;
  return (
    <BlockedCard
      isBlocked={userBlocked}
      picture={require('../../../imagesv2/authentication/restricted_account.svg')}
      heading={heading}
      contact={`If you think this is mistake, Please reach out to ${supportEmail}`}
      button={{ label, onPress: confirmAction }}
    >
      <TextView small fontSize={18} align="center" mt={8} mb={24} style={{ color: '#000' }}>
        {text}
      </TextView>
    </BlockedCard>
  );
}
