import { useRef, useState } from 'react';
import { useSelector } from 'react-redux';

import { callAllEvents } from '../../../../core/analytics';
import { paidPlayBlocker } from '../../../../core/money/paidPlay';
import { store, type RootState } from '../../../../core/store';
import { getLeagueEventData, handleJoinOutcome, onJoinLeagueClick } from '../gates/joinGates';
import { areLeaguesHiddenFrom, showRestrictedStateNotice } from '../gates/restrictedStateNotice';
import { useWhenSquadsLoaded } from '../gates/useWhenSquadsLoaded';
import { shouldShowElasticIntro } from '../intro/shouldShowElasticIntro';
import type { LeagueCardProps } from './LeagueCard';

export const tourToast = {
  title: 'Complete steps to unlock all leagues',
  description: 'Please finish the three steps to unlock all leagues.',
  isSuccess: false,
};

export function useCardPressHandlers(props: LeagueCardProps) {
  const { league, actions, navigation, from, disabled, userId } = props;
  const splitup = league.winning_amount_splitup ?? {};
  const isElastic = !!splitup.is_expandable;

  const isTouring = useSelector(({ userReducer }: RootState) => userReducer.tooltipCoachMarkStatus);
  const isRestricted = useSelector(
    ({ userReducer }: RootState) => paidPlayBlocker(league, userReducer) === 'aadhaar',
  );
  // A disabled card shows the league that the user is about to join, so the tour does not lock it.
  const isTourOn = isTouring && !disabled;
  const isLocked = isTourOn && !splitup.new_user_league;
  /** The tap that continues when the intro is closed. */
  const [pressBeforeIntro, setPressBeforeIntro] = useState<'card' | 'entry'>();

  const openInfo = (origin?: string) => {
    actions.showLeagueInfoModal(league, 'leagues', true, origin);
    callAllEvents('league_info', userId, getLeagueEventData(league));
  };

  // Ignores a second tap while the intro is opening.
  const isIntroPending = useRef(false);
  const showIntroOnce = async (press: 'card' | 'entry') => {
    if (!isElastic) return false;
    if (isIntroPending.current) return true;
    isIntroPending.current = true;
    const isNew = await shouldShowElasticIntro(navigation.getParam('sport_id'));
    if (isNew) setPressBeforeIntro(press);
    else isIntroPending.current = false;
    return isNew;
  };

  const pressCard = async () => {
    const { userReducer } = store.getState();
    const blocker = paidPlayBlocker(league, userReducer);
    if (isLocked) actions.showErrorMessage(tourToast);
    else if (blocker) handleJoinOutcome(blocker, league, props);
    else if (areLeaguesHiddenFrom(userReducer)) showRestrictedStateNotice();
    else if (!disabled && !(await showIntroOnce('card'))) openInfo(from);
  };

  const whenSquadsLoaded = useWhenSquadsLoaded(league.match_id, actions);
  const join = () => {
    const outcome = onJoinLeagueClick({ ...props, matchId: league.match_id });
    if (isElastic && outcome === 'join')
      callAllEvents('entry_fee_join', userId, getLeagueEventData(league));
  };

  const pressEntry = async () => {
    if (isLocked) actions.showErrorMessage(tourToast);
    else if (isElastic && isRestricted) await pressCard();
    else if (!(await showIntroOnce('entry'))) await whenSquadsLoaded(join);
  };

  const closeIntro = () => {
    isIntroPending.current = false;
    setPressBeforeIntro(undefined);
    if (pressBeforeIntro === 'card') openInfo();
    else void whenSquadsLoaded(join);
  };

  return {
    isRestricted,
    isDimmed: isRestricted || (isElastic ? isTourOn : isLocked),
    isIntroOpen: pressBeforeIntro !== undefined,
    pressCard: () => void pressCard(),
    pressEntry: () => void pressEntry(),
    closeIntro,
  };
}
