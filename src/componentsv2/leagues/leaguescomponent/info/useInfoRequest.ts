import { useContext, useEffect, useState } from 'react';

import { store } from '../../../../core/store';
import type { LeaguesState } from '../../../../core/store/leaguesState';
import { NavigationContext } from '../../../../shell/NavigationService';

type InfoRequest = LeaguesState['leagueInfoModal'];

const latest = (): InfoRequest => store.getState().leaguesReducer.leagueInfoModal;

/**
 * What was asked to be explained on this very screen. Others that lie below it have a sheet, too, and
 * must not open theirs, not even when they are seen again.
 */
export function useInfoRequest(): InfoRequest | undefined {
  const navigation = useContext(NavigationContext);
  const [request, setRequest] = useState<InfoRequest>();

  useEffect(() => {
    let known = latest();
    return store.subscribe(() => {
      const now = latest();
      if (now === known) return;
      known = now;
      setRequest(now.show && (navigation?.isFocused() ?? true) ? now : undefined);
    });
  }, [navigation]);
  return request;
}
