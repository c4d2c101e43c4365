import { useContext, useEffect, useRef, useState } from 'react';

import { showLeagueInfoModal } from '../../../../api/leagues';
import { store } from '../../../../core/store';
import type { LeaguesState } from '../../../../core/store/leaguesState';
import { NavigationContext, useIsFocused } from '../../../../shell/NavigationService';

type InfoRequest = LeaguesState['leagueInfoModal'];

const getLatestRequest = (): InfoRequest => store.getState().leaguesReducer.leagueInfoModal;

function dispatchRequest(
  { league, screen = '', from }: Omit<InfoRequest, 'show'>,
  show: boolean,
): void {
  store.dispatch(showLeagueInfoModal(league || undefined, screen, show, from));
}

/**
 * Returns the league that this screen's info sheet should show. All screens share one request in
 * the Redux store, so each screen only reacts while it is focused. It clears the request on blur
 * and restores it on focus.
 */
export function useInfoRequest(): InfoRequest | undefined {
  const navigation = useContext(NavigationContext);
  const isFocused = useIsFocused();
  const [request, setRequest] = useState<InfoRequest>();
  const requestOnBlur = useRef<InfoRequest>(undefined);

  useEffect(() => {
    let previous = getLatestRequest();
    return store.subscribe(() => {
      const current = getLatestRequest();
      if (current === previous) return;
      previous = current;
      setRequest(current.show && (navigation?.isFocused() ?? true) ? current : undefined);
    });
  }, [navigation]);

  useEffect(() => {
    if (!isFocused) return undefined;
    if (requestOnBlur.current) dispatchRequest(requestOnBlur.current, true);
    return () => {
      requestOnBlur.current = getLatestRequest().show ? getLatestRequest() : undefined;
      if (requestOnBlur.current) dispatchRequest({}, false);
    };
  }, [isFocused]);
  return request;
}
