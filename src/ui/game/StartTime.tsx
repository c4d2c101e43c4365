import dayjs from 'dayjs';
import { StyleSheet } from 'react-native';

import { actions } from '../../api';
import { isAboutToStart } from '../../core/matches/isAboutToStart';
import type { Id } from '../../core/records/id';
import { LoopingView } from '../animations/LoopingView';
import { useServerNow } from '../hooks/useServerNow';
import { TextView } from '../TextView';
import { bold, tabular } from '../theme/fonts';
import { palette } from '../theme/palette';
import { CountDown } from './CountDown';

export interface StartTimeProps {
  matchDate?: string;
  matchId?: Id;
  /** Shows the date instead of the remaining hours if the match starts in a day or later. */
  showsDate?: boolean;
}

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

/** The time until a match starts. It pulses in the last ten minutes. */
export function StartTime({ matchDate, matchId, showsDate }: StartTimeProps) {
  const start = dayjs(matchDate ?? Number.NaN).valueOf();
  const now = useServerNow([start - DAY, start - 11 * MINUTE, start + MINUTE]);
  if (Number.isNaN(start)) return null;

  const isSoon = isAboutToStart(start, now);
  const style = [styles.text, isSoon && styles.white];
  return (
    <LoopingView
      duration={2000}
      at={[0, 0.5, 1]}
      opacity={[1, 0.5, 1]}
      isStopped={!isSoon}
      style={[styles.box, isSoon && styles.soon]}
    >
      {showsDate && start - now >= DAY ? (
        <TextView style={style}>{dayjs(start).format('DD-MMM hh:mm A')}</TextView>
      ) : (
        <CountDown callFromComponent="Matchheader" {...{ matchDate, matchId, actions, style }} />
      )}
    </LoopingView>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 20,
    justifyContent: 'center',
    // The date must fit on one line, even between the buttons of a small phone.
    paddingHorizontal: palette.windowWidth < 360 ? 3 : 8,
    borderRadius: 4,
    backgroundColor: palette.secondary,
  },
  soon: { backgroundColor: '#D93636' },
  text: { ...tabular, fontFamily: bold, fontSize: 12, color: '#000' },
  white: { color: '#FFF' },
});
