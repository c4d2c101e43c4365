import type { ComponentProps } from 'react';
import { useSelector } from 'react-redux';

import type { RootState } from '../../../../core/store';
import { device } from '../../../../platform/device';
import { useIsKeyboardOpen } from '../../../../ui/useIsKeyboardOpen';
import { LeaguesTabBar } from './LeaguesTabBar';

/** These phones lift the bar above the keyboard, where it would take the place of what is typed. */
const isLiftedByKeyboard = device.os === 'android' && device.apiLevel >= 30;

/**
 * The match's tabs, unless the user is typing, or on his tour. Who has left the leagues on the tour, such as
 * for a squad that lacks players, gets back to them.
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
