import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Avatar } from './Avatar';
import { tabular } from './fonts';
import { palette } from './palette';
import type { ProfilePicProps } from './ProfilePic';
import { levelColor } from './levelColors';
import { TextView } from './TextView';

interface UserRowProps extends Pick<ProfilePicProps, 'sm' | 'md' | 'lg'> {
  name?: ReactNode;
  picture?: string | null;
  /** Shown on the picture. */
  level?: number | string | null;
  /** Shown before the picture. */
  rank?: number | string | null;
  /** A word or two after the name. */
  note?: ReactNode;
  /** The line under the name. */
  detail?: ReactNode;
  /** The row of the signed-in user. */
  isCurrentUser?: boolean;
  /** For every other row of a table. */
  isShaded?: boolean;
  onPress?: () => void;
  /** At the right: a figure, a level, a button. */
  children?: ReactNode;
}

/** A user in a list. A long name is cut; what stands at the right never is. */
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
  // Beside a long name the note would leave little of it: then it stands below.
  name: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 4 },
});
