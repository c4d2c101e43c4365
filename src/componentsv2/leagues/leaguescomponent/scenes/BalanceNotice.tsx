import { useSelector } from 'react-redux';

import type { RootState } from '../../../../core/store';
import { useIfFocused } from '../../../../ui/hooks/useIfFocused';
import { InsufficientBalanceModal } from './InsufficientBalanceModal';
import type { InsufficientBalanceModalProps } from './sceneProps';

type BalanceNoticeProps = Pick<
  InsufficientBalanceModalProps,
  'navigation' | 'actions' | 'showPickSquadModal'
>;

/** In ms. */
const CLOSE_ANIMATION_MS = 500;

/** Opens after a tap on a league if the wallet doesn't cover its fee. */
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
