import { useContext, useEffect, useRef, useState } from 'react';

import { showLeagueInfoModal } from '../../../../api/leagues';
import { store } from '../../../../core/store';
import type { LeaguesState } from '../../../../core/store/leaguesState';
import { NavigationContext, useIsFocused } from '../../../../shell/NavigationService';

type InfoRequest = LeaguesState['leagueInfoModal'];

const latest = (): InfoRequest => store.getState().leaguesReducer.leagueInfoModal;

function ask({ league, screen = '', from }: Omit<InfoRequest, 'show'>, show: boolean): void {
  store.dispatch(showLeagueInfoModal(league || undefined, screen, show, from));
}

/**
 * What was asked to be explained on this very screen. All such screens share one place in the store, and
 * several may be open: each answers only while it is in view, and frees the place when it is left.
 */
export function useInfoRequest(): InfoRequest | undefined {
  const navigation = useContext(NavigationContext);
  const isFocused = useIsFocused();
  const [request, setRequest] = useState<InfoRequest>();
  const left = useRef<InfoRequest>(undefined);

  useEffect(() => {
    let known = latest();
    return store.subscribe(() => {
      const now = latest();
      if (now === known) return;
      known = now;
      setRequest(now.show && (navigation?.isFocused() ?? true) ? now : undefined);
    });
  }, [navigation]);

  useEffect(() => {
    if (!isFocused) return undefined;
    if (left.current) ask(left.current, true);
    return () => {
      left.current = latest().show ? latest() : undefined;
      if (left.current) ask({}, false);
    };
  }, [isFocused]);
  return request;
}
