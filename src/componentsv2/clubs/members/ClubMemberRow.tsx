import { StyleSheet, View } from 'react-native';

import { formatIndianCurrency } from '../../../core/format/currency';
import type { ClubMember } from '../../../core/records/social';
import { LevelBadge } from '../../../ui/game/LevelBadge';
import { UserRow } from '../../../ui/game/UserRow';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

interface ClubMemberRowProps {
  member: ClubMember;
  isCaptain: boolean;
  isViewer: boolean;
  isLight: boolean;
  onPress: () => void;
}

export function ClubMemberRow(props: ClubMemberRowProps) {
  const { member, isCaptain, isViewer, isLight, onPress } = props;
  const notes = [isCaptain && '(Captain)', isViewer && '(You)'].filter(Boolean);
  return (
    <View style={isLight ? styles.light : styles.dark}>
      <UserRow
        sm
        name={member.team_name}
        note={notes.join(' ')}
        picture={member.profile_photo_small}
        onPress={onPress}
      >
        <TextView smallBold align="right" style={[tabular, memberColumns.xp]}>
          {member.xp ? formatIndianCurrency(member.xp) : '-'}
        </TextView>
        <View style={memberColumns.level}>
          <LevelBadge level={member.level} />
        </View>
      </UserRow>
    </View>
  );
}

/** Shared with the column titles. */
export const memberColumns = StyleSheet.create({
  xp: { minWidth: 64 },
  level: { width: 40, alignItems: 'flex-end' },
});

const styles = StyleSheet.create({
  dark: { backgroundColor: palette.darkforeground },
  light: { backgroundColor: palette.lightforeground },
});
