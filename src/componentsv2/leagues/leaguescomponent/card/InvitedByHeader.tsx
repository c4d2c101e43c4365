import { StyleSheet, View } from 'react-native';

import type { LeagueHost } from '../../../../core/records/league';
import { LevelBadge } from '../../../../ui/LevelBadge';
import { palette } from '../../../../ui/palette';
import { TextView } from '../../../../ui/TextView';

/** Who invites the user to a league. */
export function InvitedByHeader({ inviters }: { inviters: readonly LeagueHost[] }) {
  const [first] = inviters;
  return (
    <View style={styles.strip}>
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
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: palette.lightforeground,
  },
});
