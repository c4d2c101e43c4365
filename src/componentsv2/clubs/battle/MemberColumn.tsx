import { Pressable, StyleSheet, View } from 'react-native';

import type { ClubBattleMember } from '../../../api/clubs';
import { sameId, type Id } from '../../../core/records/id';
import { Avatar } from '../../../ui/Avatar';
import { TextView } from '../../../ui/TextView';
import { bold, tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { getPointsShare, parsePoints } from './battle';

interface MemberColumnProps {
  members: readonly ClubBattleMember[];
  total?: number;
  userId?: Id;
  /** True for the other club, which has its pictures at the right. */
  isMirrored?: boolean;
  onPress: (member: ClubBattleMember) => void;
}

export const MemberColumn = ({
  members,
  total,
  userId,
  isMirrored,
  onPress,
}: MemberColumnProps) => (
  <View style={styles.column}>
    {members.map((member, index) => {
      const points = parsePoints(member);
      const isUser = sameId(member.user_id, userId);
      const row = isMirrored ? styles.mirrored : styles.row;
      return (
        <Pressable
          key={member.user_id ?? index}
          accessibilityRole={isUser ? undefined : 'button'}
          disabled={isUser}
          onPress={() => onPress(member)}
          style={({ pressed }) => pressed && styles.pressed}
        >
          <View style={[row, styles.gap]}>
            <Avatar md src={member.profile_photo_small} />
            <View style={[styles.texts, isMirrored && styles.right]}>
              <TextView extraSmallBold truncate>
                {member.username}
              </TextView>
              <View style={[row, styles.points]}>
                <TextView extraSmallLight truncate style={tabular}>
                  {points === undefined ? member.points : `${points} pts`}
                </TextView>
                {index === 0 && (
                  <View style={[styles.tag, isMirrored ? styles.green : styles.blue]}>
                    <TextView style={[styles.mvp, isMirrored && styles.dark]}>MVP</TextView>
                  </View>
                )}
              </View>
            </View>
          </View>
          <View style={[row, styles.bar]}>
            <View
              style={[
                styles.part,
                isMirrored ? styles.green : styles.blue,
                { width: `${getPointsShare(member, total)}%` },
              ]}
            />
          </View>
        </Pressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  column: { flex: 1, gap: 16 },
  pressed: { opacity: 0.7 },
  row: { flexDirection: 'row', alignItems: 'center' },
  mirrored: { flexDirection: 'row-reverse', alignItems: 'center' },
  gap: { gap: 8 },
  texts: { flex: 1 },
  right: { alignItems: 'flex-end' },
  points: { gap: 4 },
  tag: { height: 16, justifyContent: 'center', paddingHorizontal: 6, borderRadius: 4 },
  mvp: { fontFamily: bold, fontSize: 10, lineHeight: 14 },
  dark: { color: palette.ink },
  blue: { backgroundColor: palette.primary },
  green: { backgroundColor: palette.secondary },
  bar: {
    height: 6,
    marginTop: 8,
    overflow: 'hidden',
    borderRadius: 3,
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
  },
  part: { height: 6, borderRadius: 3 },
});
