import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';

import type { RootState } from '../../../core/store';
import type { AcademyTabProps } from '../../leagues/leaguescomponent/scenes/sceneProps';

const JOIN_DELAY = 500;

/** Opens the league whose code was passed to the screen, once. */
export function useJoinByLeagueCode({
  matchId,
  matchStatus,
  navigation,
  leagueCode,
}: AcademyTabProps) {
  const showJoin = useSelector((state: RootState) => state.leaguesReducer.showJoin);
  const { params } = navigation.state;
  const code = params?.leagueCode || leagueCode;

  const join = useEffectEvent(() =>
    navigation.navigate('JoinLeagueByCode', {
      matchId,
      leagueCode: code,
      matchStatus,
      totalJoined: params?.totalJoinedSquads,
    }),
  );
  const canJoin = !!code && !!matchStatus && !!showJoin;
  useEffect(() => {
    if (!canJoin) return;
    const timer = setTimeout(() => join(), JOIN_DELAY);
    return () => clearTimeout(timer);
  }, [canJoin, params]);
}
