import { useState } from 'react';
import { useSelector } from 'react-redux';

import { callAllEvents } from '../../core/analytics';
import { isPlaystoreBuild } from '../../core/config';
import { shouldOpenFeedbackModal, storeFeedback } from '../../core/storage/feedback';
import type { RootState } from '../../core/store';
import type { AppScreenProps } from '../../shell/wrappers';
import { contactPage } from '../../ui/account/contactPage';
import { useBackButton } from '../../ui/hooks/useBackButton';
import { usePending } from '../../ui/hooks/usePending';
import { Icon } from '../../ui/Icon';
import { IconButton } from '../../ui/IconButton';
import { HelpButton } from '../../ui/layout/HelpButton';
import { Screen } from '../../ui/layout/Screen';
import { AlertModal } from '../../ui/overlays/AlertModal';
import { icons } from '../../ui/theme/icons';
import { FeedbackRatingSheet } from '../support/FeedbackRatingSheet';
import { FairPlayRestrictionModal } from './withdraw/FairPlayRestrictionModal';
import { UnlinkMenu } from './withdraw/UnlinkMenu';
import type { AccountKind } from './withdraw/withdrawal';
import { WithdrawPanel } from './withdraw/WithdrawPanel';

const accountTexts = {
  upi: { account: 'UPI ID', locked: 'upi_id_unlink_restricted', event: 'unlink_upi' },
  bank: { account: 'bank account', locked: 'bank_account_unlink_restricted', event: 'unlink_bank' },
} as const;

const MAINTENANCE_MESSAGE =
  'Sorry for the inconvenience, We are facing technical issues with the money withdrawal now, please try again after 24hrs.';

const screenName = 'Withdraw';

type OpenModal = { name: 'menu' | 'feedback' } | { name: 'locked' | 'unlink'; kind: AccountKind };

export function Withdraw({ navigation, userReducer, actions }: AppScreenProps) {
  const { userData, walletBalance } = userReducer;
  const { upi, bank } = useSelector((state: RootState) => state.withdrawReducer.paymentList);
  const [showKeyboard, setShowKeyboard] = useState(false);
  const [modal, setModal] = useState<OpenModal>();
  const close = () => setModal(undefined);

  const openContactPage = () => navigation.navigate('StaticWebView', contactPage(userData));
  const [isUnlinking, unlink] = usePending(async () => {
    if (modal?.name !== 'unlink') return;
    const { kind } = modal;
    const { account_number: number } = kind === 'bank' ? bank : upi;
    callAllEvents(`${accountTexts[kind].event}_confirm`, userData.id);
    close();
    if (number) await actions.unlinkWithdrawAccountAsync(number, kind);
  });
  const askForFeedback = async () => {
    if (!(await shouldOpenFeedbackModal(screenName))) return;
    const time = new Date().toISOString();
    setModal({ name: 'feedback' });
    callAllEvents('feedback_rating_modal_open', userData.id, {
      userId: userData.id,
      name: userData.team_name,
      playstoreBuild: isPlaystoreBuild,
      screenName,
      time,
    });
    await storeFeedback({ [screenName]: time });
  };

  return (
    <Screen
      title="Withdraw your balance"
      maintenanceStatus={walletBalance.withdrawal_status === 'error'}
      description={MAINTENANCE_MESSAGE}
      retry={navigation.goBack}
      right={
        <>
          <HelpButton />
          {(!!upi.account_number || !!bank.account_number) && (
            <IconButton
              accessibilityLabel="More"
              width={44}
              height={44}
              onPress={() => {
                callAllEvents('withdraw_more_menu', userData.id);
                setModal({ name: 'menu' });
              }}
            >
              <Icon name={icons.more} width={24} height={24} />
            </IconButton>
          )}
        </>
      }
    >
      <WithdrawPanel
        {...{ navigation, showKeyboard, setShowKeyboard, isUnlinking }}
        onCelebrationEnd={() => void askForFeedback()}
      />
      {showKeyboard && <CloseOnBack onBack={() => setShowKeyboard(false)} />}
      {modal?.name === 'menu' && (
        <UnlinkMenu
          accounts={{ upi, bank }}
          user={userData}
          onClose={close}
          onPick={(kind, isLocked) => {
            callAllEvents(
              isLocked ? accountTexts[kind].locked : accountTexts[kind].event,
              userData.id,
            );
            setModal({ name: isLocked ? 'locked' : 'unlink', kind });
          }}
        />
      )}
      {modal?.name === 'locked' && (
        <FairPlayRestrictionModal
          account={accountTexts[modal.kind].account}
          confirmAction={close}
          onContact={openContactPage}
        />
      )}
      {modal?.name === 'unlink' && (
        <AlertModal
          alertModalText={`Are you sure you want unlink your ${accountTexts[modal.kind].account}\u00a0?`}
          cancelText="NO"
          confirmText="YES"
          cancelAction={() => {
            callAllEvents(`${accountTexts[modal.kind].event}_cancel`, userData.id);
            close();
          }}
          confirmAction={unlink}
        />
      )}
      <FeedbackRatingSheet
        isOpen={modal?.name === 'feedback'}
        onClose={close}
        {...{ screenName, navigation, actions }}
      />
    </Screen>
  );
}

/** The back button closes the keypad first. */
function CloseOnBack({ onBack }: { onBack: () => void }) {
  useBackButton(() => {
    onBack();
    return true;
  });
  return null;
}
