import { useEffect, useReducer } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import type { Id } from '../core/records/id';
import { countDown } from '../core/countDown';
import { tabular } from './fonts';
import { TextView } from './TextView';

interface Refreshes {
  matchByMatchId?: (matchId: Id) => unknown;
  getUpcomingMatches?: () => unknown;
  getBonusTree?: () => unknown;
  leaguesByMatchId?: (matchId: Id) => unknown;
  joinedLeaguesByMatchId?: (matchId: Id) => unknown;
}

interface CountDownBase {
  matchDate: string | number | Date;
  /** Device time minus server time, in seconds. */
  serverTimeDiff?: number;
  secondsRequired?: boolean;
  matchId?: Id;
  actions?: Refreshes;
  matchOfferBanner?: boolean;
  handleTimerUpdate?: () => void;
  handleExpiry?: () => void;
}

interface PartStyles {
  expires?: StyleProp<TextStyle>;
  time?: StyleProp<TextStyle>;
}

type CountDownProps = CountDownBase &
  (
    | {
        callFromComponent?:
          'Matchheader' | 'MatchCard' | 'streaks' | 'DailyCheckin' | 'DailyCheckinExpiry';
        style?: StyleProp<TextStyle>;
      }
    | { callFromComponent: 'promoCode'; style?: PartStyles }
    | { callFromComponent: 'bonustree'; style?: PartStyles }
  );

export function CountDown(props: CountDownProps) {
  const [, tick] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    const ticker = setInterval(tick, 1000);
    return () => clearInterval(ticker);
  }, []);

  const text = countDown(props.matchDate, props.serverTimeDiff, props.secondsRequired);
  const style =
    props.callFromComponent === 'promoCode' || props.callFromComponent === 'bonustree'
      ? props.style?.time
      : props.style;
  return <TextView style={[tabular, style]}>{text}</TextView>;
}
