import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Avatar } from '../Avatar';
import { TextView } from '../TextView';
import { tabular } from '../theme/fonts';
import { levelColor } from '../theme/levelColors';
import { palette } from '../theme/palette';
import type { ProfilePicProps } from './ProfilePic';

interface UserRowProps extends Pick<ProfilePicProps, 'sm' | 'md' | 'lg'> {
  name?: ReactNode;
  picture?: string | null;
  /** The XP level, shown on the picture. */
  level?: number | string | null;
  rank?: number | string | null;
  note?: ReactNode;
  detail?: ReactNode;
  isCurrentUser?: boolean;
  isShaded?: boolean;
  onPress?: () => void;
  children?: ReactNode;
}

/** A user in a list. A long name is truncated, the content at the right is not. */
export function UserRow(props: UserRowProps) {
  const { name, picture, level, rank, note, detail, isCurrentUser, isShaded, onPress, children } =
    props;
  const rowStyle = [styles.row, isShaded && styles.shaded, isCurrentUser && styles.own];
  const content = (
    <>
      {rank !== undefined && (
        <TextView smallBold align="center" opacity={0.6} style={[styles.rank, tabular]}>
          {rank ?? '-'}
        </TextView>
      )}
      <Avatar
        sm={props.sm}
        md={props.md}
        lg={props.lg}
        src={picture}
        userLevel={level}
        fillColor={level ? levelColor(level) : undefined}
      />
      <View style={styles.texts}>
        <View style={styles.name}>
          <TextView smallBold truncate>
            {name}
          </TextView>
          {!!note && <TextView extraSmallLight>{note}</TextView>}
        </View>
        {!!detail && (
          <TextView extraSmallLight truncate>
            {detail}
          </TextView>
        )}
      </View>
      {children}
    </>
  );

  if (!onPress) return <View style={rowStyle}>{content}</View>;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [rowStyle, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  shaded: { backgroundColor: palette.card },
  own: { backgroundColor: palette.own },
  pressed: { backgroundColor: palette.emptyState },
  rank: { minWidth: 24 },
  texts: { flex: 1 },
  // If a long name leaves no room for the note, it wraps to the next line.
  name: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 4 },
});
