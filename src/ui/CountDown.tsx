import dayjs from 'dayjs';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { countDown } from '../core/countDown';
import { serverTimeFrom } from '../core/time';
import { app } from '../platform/app';
import { useIsFocused } from '../shell/NavigationService';
import {
  countDownEvents,
  findDueEvents,
  type CountDownEventSettings,
  type CountDownMode,
  type CountDownProgress,
} from './countDownEvents';
import { tabular } from './fonts';
import { TextView } from './TextView';
import { useClockAhead } from './useServerNow';

interface Timing extends CountDownEventSettings {
  /** Without one there is nothing to show. */
  matchDate?: string | number | Date | null;
  secondsRequired?: boolean;
}

interface PartStyles {
  expires?: StyleProp<TextStyle>;
  time?: StyleProp<TextStyle>;
}

type CountDownProps = Timing &
  (
    | {
        callFromComponent?: Exclude<CountDownMode, 'promoCode' | 'bonustree'>;
        style?: StyleProp<TextStyle>;
      }
    | { callFromComponent: 'promoCode' | 'bonustree'; style?: PartStyles }
  );

/** The time left until a match, an offer or a reward. Around the target it has the app's data renewed. */
export function CountDown(props: CountDownProps) {
  const target = dayjs(props.matchDate ?? Number.NaN).valueOf();
  // Another date begins another countdown, as in a row of a list that is drawn again.
  return !Number.isNaN(target) && <RunningCountDown key={target} {...props} target={target} />;
}

function RunningCountDown(props: CountDownProps & { target: number }) {
  const text = useCountDownText(props);
  const isOver = text === 'LIVE';

  switch (props.callFromComponent) {
    case 'promoCode': {
      const { expires, time } = props.style ?? {};
      return (
        <TextView style={expires}>
          {!isOver && 'Expires in   '}
          <TextView style={[tabular, time]}>{isOver ? 'Expired' : text}</TextView>
        </TextView>
      );
    }
    case 'bonustree':
      return !isOver && <TextView style={[tabular, props.style?.time]}>{text}</TextView>;
    case 'streaks':
      return (
        <TextView style={[tabular, props.style]}>{isOver ? 'Expired' : `Ends in ${text}`}</TextView>
      );
    case 'DailyCheckin':
    case 'DailyCheckinExpiry':
      return <TextView style={[tabular, props.style]}>{isOver ? '00:00:00' : text}</TextView>;
    default:
      return <TextView style={[tabular, props.style]}>{text}</TextView>;
  }
}

/** The text of the last tick. Only ticks look at the marks, however often the owner redraws. */
function useCountDownText(timing: Timing & { target: number }): string {
  const { target, secondsRequired } = timing;
  const clockAhead = useClockAhead();
  const getText = () => countDown(target, clockAhead, secondsRequired);
  const [text, setText] = useState(getText);
  const progress = useRef<CountDownProgress>(undefined);

  /** Acts on the marks that are due, and answers whether the countdown ends with them. */
  const runDueEvents = useEffectEvent((): boolean => {
    // A message from a server wakes the app's timers, on all phones together.
    if (app.state() !== 'active') return false;
    const left = Math.trunc((target - serverTimeFrom(clockAhead)) / 1000);
    const { due, progress: nextProgress } = findDueEvents(
      countDownEvents(timing),
      left,
      progress.current,
    );
    progress.current = nextProgress;
    due.forEach(({ run, secondsLeft }) => run(left < secondsLeft - 1));
    return due.some(({ isLast }) => isLast);
  });

  const tick = useEffectEvent(() => setText(getText()));
  const isFocused = useIsFocused();
  // What passes while the screen is covered is made up for when it is seen again.
  useEffect(() => {
    if (!isFocused) return;
    const firstTick = setTimeout(() => tick());
    const ticker = setInterval(() => {
      tick();
      if (runDueEvents()) clearInterval(ticker);
    }, 1000);
    if (runDueEvents()) clearInterval(ticker);
    return () => {
      clearTimeout(firstTick);
      clearInterval(ticker);
    };
  }, [isFocused]);

  return text;
}
