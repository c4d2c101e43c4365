import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { RivalListEntry } from '../../../core/records/social';
import { tabular } from '../../../ui/fonts';
import { LevelBadge } from '../../../ui/LevelBadge';
import { palette } from '../../../ui/palette';
import { TextView } from '../../../ui/TextView';
import { UserRow } from '../../../ui/UserRow';

export const rowHeight = 52;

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
          {rival.xp_earned || 0}
        </TextView>
        <View style={styles.level}>
          <LevelBadge level={rival.level || 1} />
        </View>
      </UserRow>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { height: rowHeight, backgroundColor: palette.darkforeground },
  level: { width: 36, alignItems: 'flex-end' },
});
