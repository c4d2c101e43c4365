import { StyleSheet, View } from 'react-native';

import type { LeagueHost } from '../../../../core/records/league';
import { LevelBadge } from '../../../../ui/game/LevelBadge';
import { TextView } from '../../../../ui/TextView';
import { palette } from '../../../../ui/theme/palette';

interface InvitedByHeaderProps {
  inviters: readonly LeagueHost[];
  /** True if the offer strip is above it. */
  isSecond?: boolean;
}

export function InvitedByHeader({ inviters, isSecond }: InvitedByHeaderProps) {
  const [first] = inviters;
  return (
    <View style={[styles.strip, !isSecond && styles.first]}>
      <LevelBadge level={first?.level ?? 0} size={20} light />
      <TextView extraSmallBold truncate>
        {first?.team_name}
      </TextView>
      {inviters.length > 1 && <TextView extraSmall>{`  + ${inviters.length - 1} others`}</TextView>}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    columnGap: 4,
    backgroundColor: palette.lightforeground,
  },
  first: { borderTopLeftRadius: 12, borderTopRightRadius: 12 },
});
