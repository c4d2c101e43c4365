import type { ComponentProps } from 'react';
import { useSelector } from 'react-redux';

import type { RootState } from '../../../../core/store';
import { device } from '../../../../platform/device';
import { useIsKeyboardOpen } from '../../../../ui/useIsKeyboardOpen';
import { LeaguesTabBar } from './LeaguesTabBar';

/** These phones lift the bar above the keyboard, where it would take the place of what is typed. */
const isLifted = device.os === 'android' && device.apiLevel >= 30;

/** The match's tabs, unless a tour leads the user or he is typing. */
export function BottomBar(props: Omit<ComponentProps<typeof LeaguesTabBar>, 'unreadArticles'>) {
  const unreadArticles = useSelector((state: RootState) => state.leaguesReducer.unreadArticles);
  const isTour = useSelector(
    ({ userReducer }: RootState) =>
      userReducer.tooltipCoachMarkStatus && userReducer.tooltipCoachMarkSteps <= 3,
  );
  const isTyping = useIsKeyboardOpen();

  if (isTour || (isTyping && isLifted)) return null;
  return <LeaguesTabBar {...props} unreadArticles={unreadArticles} />;
}
