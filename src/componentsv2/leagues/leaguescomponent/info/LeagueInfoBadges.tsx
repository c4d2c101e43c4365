import { StyleSheet, View } from 'react-native';

import type { League } from '../../../../core/records/league';
import { TextView } from '../../../../ui/TextView';
import { bold, tabular } from '../../../../ui/theme/fonts';
import { palette } from '../../../../ui/theme/palette';
import { getInfoBadges } from './getInfoBadges';

interface LeagueInfoBadgesProps {
  league: League;
  /** Gives each badge its own row. */
  isNarrow?: boolean;
}

export function LeagueInfoBadges({ league, isNarrow }: LeagueInfoBadgesProps) {
  const badges = getInfoBadges(league);
  if (badges.length === 0) return null;
  return (
    <View style={styles.badges}>
      {badges.map(({ chip, color, text, isShort }) => (
        <View key={text} style={[styles.badge, isShort && !isNarrow && styles.short]}>
          {!!chip && (
            <TextView style={[styles.chip, !!color && { backgroundColor: color }]}>{chip}</TextView>
          )}
          <TextView extraSmallLight style={styles.text}>
            {text}
          </TextView>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  badges: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  badge: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: 8 },
  short: { width: '50%', paddingRight: 8 },
  chip: {
    ...tabular,
    minWidth: 32,
    height: 20,
    paddingHorizontal: 6,
    overflow: 'hidden',
    borderRadius: 4,
    backgroundColor: palette.lightforeground,
    fontFamily: bold,
    fontSize: 10,
    lineHeight: 20,
    textAlign: 'center',
  },
  text: { flexShrink: 1, lineHeight: 16 },
});
