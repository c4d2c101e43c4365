import { useSelector } from 'react-redux';

import type { RootState } from '../../../../core/store';
import { useIfFocused } from '../../../../ui/useIfFocused';
import { InsufficientBalanceModal } from './InsufficientBalanceModal';
import type { InsufficientBalanceModalProps } from './sceneProps';

type BalanceNoticeProps = Pick<
  InsufficientBalanceModalProps,
  'navigation' | 'actions' | 'showPickSquadModal'
>;

/** Long enough for the notice to leave. */
const CLOSE_ANIMATION_MS = 500;

/** After a tap on a league that the wallet does not cover. */
export function BalanceNotice(props: BalanceNoticeProps) {
  const { navigation, actions } = props;
  const { show, league } = useSelector((state: RootState) => state.leaguesReducer.bonusInfoModal);
  const [ifFocused] = useIfFocused();
  if (!show || !league) return null;

  const hideBonusModal = () => actions.showBonusInfoModal(false);
  const goToWallet = (amount: number) => {
    hideBonusModal();
    const open = ifFocused(() =>
      navigation.navigate('AddMoney', { deposit_amount: amount, matchId: league.match_id }),
    );
    setTimeout(open, CLOSE_ANIMATION_MS);
  };
  return (
    <InsufficientBalanceModal {...props} leagueData={league} {...{ hideBonusModal, goToWallet }} />
  );
}
