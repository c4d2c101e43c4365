import { supportEmail } from '../../core/supportEmail';
import { TextView } from '../TextView';
import { BlockedCard } from './BlockedCard';

interface AccountBlockedModalProps {
  userBlocked?: boolean;
  confirmAction?: () => void;
  hideConfirmButton?: boolean;
}

export function AccountBlockedModal(props: AccountBlockedModalProps) {
  const { userBlocked, confirmAction, hideConfirmButton } = props;
  const label = userBlocked ? 'EXIT' : 'OKAY';
  return (
    <BlockedCard
      isBlocked={userBlocked}
      picture={require('../../imagesv2/ui/player_rested.svg')}
      heading="We're taking a break."
      contact={`If you have more queries, Please reach out to ${supportEmail}`}
      button={hideConfirmButton ? undefined : { label, onPress: () => confirmAction?.() }}
    >
      <TextView small fontSize={18} align="center" mt={4} mb={6} style={{ color: '#000' }}>
        We&apos;re not accepting any more new signups or deposits as we are taking a break due to
        the burden of new GST regulations that has impacted our users &amp; us. If you have an
        account already with balance, please login &amp; withdraw.
      </TextView>
      <TextView h3 align="center" mb={24} style={{ color: '#000' }}>
        Thank you.
      </TextView>
    </BlockedCard>
  );
}
