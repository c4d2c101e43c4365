import type { ComponentProps } from 'react';
import { useSelector } from 'react-redux';

import type { RootState } from '../../../../core/store';
import { device } from '../../../../platform/device';
import { useIsKeyboardOpen } from '../../../../ui/hooks/useIsKeyboardOpen';
import { LeaguesTabBar } from './LeaguesTabBar';

/** These phones move the bar above the keyboard, where it would cover what the user types. */
const isLiftedByKeyboard = device.os === 'android' && device.apiLevel >= 30;

/**
 * Hidden while the user types, and during the tour for new users. If the tour has led to another
 * tab, the bar is the way back to the leagues.
 */
export function BottomBar(props: Omit<ComponentProps<typeof LeaguesTabBar>, 'unreadArticles'>) {
  const unreadArticles = useSelector((state: RootState) => state.leaguesReducer.unreadArticles);
  const isTour = useSelector(
    ({ userReducer }: RootState) =>
      userReducer.tooltipCoachMarkStatus && userReducer.tooltipCoachMarkSteps <= 3,
  );
  const isTyping = useIsKeyboardOpen();
  const hasLeftLeagues = props.tabPhase !== 'leagues' && props.tabs.includes('leagues');

  if ((isTour && !hasLeftLeagues) || (isTyping && isLiftedByKeyboard)) return null;
  return <LeaguesTabBar {...props} unreadArticles={unreadArticles} />;
}
