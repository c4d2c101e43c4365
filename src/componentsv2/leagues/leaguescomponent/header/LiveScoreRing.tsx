import { StyleSheet, View } from 'react-native';

import { CircularProgressBar } from '../../../../ui/CircularProgressBar';
import { TextView } from '../../../../ui/TextView';
import { tabular } from '../../../../ui/theme/fonts';
import { palette } from '../../../../ui/theme/palette';

interface LiveScoreRingProps {
  /** Goals in football, points in kabaddi. */
  team1Score?: number;
  team2Score?: number;
  minute?: number | string;
  /** Length of the match in minutes. */
  total: number;
  /** Minutes added by the referee: "+7". */
  addedTime?: string;
}

/** Shows the score, and a ring for the elapsed time. */
export const LiveScoreRing = ({
  team1Score,
  team2Score,
  minute,
  total,
  addedTime,
}: LiveScoreRingProps) => (
  <View style={styles.row}>
    <TextView h3 style={styles.score}>
      {team1Score}
    </TextView>
    <View style={styles.ring}>
      <CircularProgressBar
        sqSize={45}
        strokeWidth={4}
        rotation={270}
        stroke={palette.secondary}
        strokeOuter="rgba(255,255,255,0.14)"
        percentage={(Math.min(Number(minute) || 0, total) / total) * 100}
      />
      <TextView extraSmallBold style={[styles.minute, tabular]}>{`${minute || 0}'`}</TextView>
      {!!addedTime && (
        <TextView extraSmallBold fontSize={10} style={styles.addedTime}>
          {addedTime}
        </TextView>
      )}
    </View>
    <TextView h3 style={styles.score}>
      {team2Score}
    </TextView>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  score: {
    ...tabular,
    minWidth: 32,
    paddingHorizontal: 6,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: palette.lightforeground,
    textAlign: 'center',
    lineHeight: 28,
  },
  ring: { width: 45, height: 45, alignItems: 'center', justifyContent: 'center' },
  minute: { position: 'absolute' },
  addedTime: { position: 'absolute', left: 46, top: 2, color: palette.yellow },
});
