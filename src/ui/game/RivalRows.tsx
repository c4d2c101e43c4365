import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatIndianCurrency } from '../../core/format/currency';
import type { RivalListEntry } from '../../core/records/social';
import { SvgDrawing } from '../SvgDrawing';
import { TextView } from '../TextView';
import { tabular } from '../theme/fonts';
import { icons } from '../theme/icons';
import { palette } from '../theme/palette';
import { LevelBadge } from './LevelBadge';
import { UserRow } from './UserRow';

export const rivalRowHeight = 52;

export const RivalTitles = () => (
  <View style={styles.titles}>
    <TextView extraSmall opacity={0.8} style={styles.name}>
      Name
    </TextView>
    <SvgDrawing svg={icons.xpBadge} width={20} height={20} />
    <TextView extraSmall opacity={0.8} align="right" width={36}>
      Level
    </TextView>
  </View>
);

interface RivalRowProps {
  rival: RivalListEntry;
  isShaded: boolean;
  onPress: (rival: RivalListEntry) => void;
}

export const RivalRow = memo(function RivalRow({ rival, isShaded, onPress }: RivalRowProps) {
  return (
    <View style={styles.row}>
      <UserRow
        name={rival.team_name}
        picture={rival.profile_photo_small}
        isShaded={isShaded}
        onPress={() => onPress(rival)}
      >
        <TextView smallBold style={tabular}>
          {formatIndianCurrency(rival.xp_earned || 0)}
        </TextView>
        <View style={styles.level}>
          <LevelBadge level={rival.level || 1} />
        </View>
      </UserRow>
    </View>
  );
});

const styles = StyleSheet.create({
  titles: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
  },
  name: { flex: 1 },
  row: { height: rivalRowHeight, backgroundColor: palette.darkforeground },
  level: { width: 36, alignItems: 'flex-end' },
});
