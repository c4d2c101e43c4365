import dayjs from 'dayjs';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { countDown } from '../../core/format/countDown';
import { serverTimeFrom } from '../../core/format/time';
import { app } from '../../platform/app';
import { useIsFocused } from '../../shell/NavigationService';
import {
  countDownEvents,
  findDueEvents,
  type CountDownEventSettings,
  type CountDownMode,
  type CountDownProgress,
} from '../hooks/countDownEvents';
import { everySecond } from '../hooks/everySecond';
import { useClockAhead } from '../hooks/useServerNow';
import { TextView } from '../TextView';
import { tabular } from '../theme/fonts';

interface Timing extends CountDownEventSettings {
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

/**
 * The time until a match, an offer or a reward. Around the target time, it also reloads data: see
 * `countDownEvents`.
 */
export function CountDown(props: CountDownProps) {
  const target = dayjs(props.matchDate ?? Number.NaN).valueOf();
  // A new date restarts the countdown, such as in a reused list row.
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

/**
 * Returns the text of the last tick. Events run only on ticks, however often the component renders.
 */
function useCountDownText(timing: Timing & { target: number }): string {
  const { target, secondsRequired } = timing;
  const clockAhead = useClockAhead();
  const getText = () => countDown(target, clockAhead, secondsRequired);
  const [text, setText] = useState(getText);
  const progress = useRef<CountDownProgress>(undefined);

  /** Runs the events that are due. Returns true after the last one. */
  const runDueEvents = useEffectEvent((): boolean => {
    // A push message runs the app's timers in the background, on all phones at the same time.
    if (app.getState() !== 'active') return false;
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
  // Events that are due while the screen is covered run when it is visible again.
  useEffect(() => {
    if (!isFocused) return;
    const firstTick = setTimeout(() => tick());
    const stopTicking = everySecond(() => {
      tick();
      if (runDueEvents()) stopTicking();
    });
    if (runDueEvents()) stopTicking();
    return () => {
      clearTimeout(firstTick);
      stopTicking();
    };
  }, [isFocused]);

  return text;
}
