/*
 * Lists the clubs from the fourth place down, with the user's club pulled out to the top.
 * `getListedClubs` splits the board and fixes the positions before the split, so each row still
 * shows its true rank. Presses pass the club object on unchanged, which the caller needs to
 * recognise the user's club.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import type { ClubStanding } from '../../../api/clubs';
import { ClubPicture } from '../../../ui/game/ClubPicture';
import { TextView } from '../../../ui/TextView';
import { bold, tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { getListedClubs, type ClubBoard } from './clubBoard';

interface ClubRowsProps {
  board: ClubBoard;
  onPress: (club: ClubStanding) => void;
}

/** The clubs below the podium. The user's club comes first. */
export function ClubRows({ board, onPress }: ClubRowsProps) {
  const { own, others } = getListedClubs(board);
  // With up to three clubs nothing is left to list, and an empty table would still draw its
  // border.
  if (!own && others.length === 0) return null;
  return (
    <View style={styles.table}>
      {own && <ClubRow isOwn {...own} onPress={onPress} />}
      {others.map((row, index) => (
        <ClubRow key={row.position} {...row} isRaised={index % 2 === 1} onPress={onPress} />
      ))}
    </View>
  );
}

interface ClubRowProps {
  club: ClubStanding;
  position: number;
  isOwn?: boolean;
  /**
   * Alternates by place in the list, not by rank. With the user's club sixth of ten, the others
   * are 4, 5, 7, 8, 9 and 10, and the raised ones are 5, 8 and 10.
   */
  isRaised?: boolean;
  onPress: (club: ClubStanding) => void;
}

function ClubRow({ club, position, isOwn, isRaised, onPress }: ClubRowProps) {
  const name = club.club_name || '[Retired]';
  return (
    <Pressable
      accessibilityRole={club.club_name || isOwn ? 'button' : undefined}
      onPress={() => onPress(club)}
      style={[styles.row, isRaised && styles.raised, isOwn && styles.own]}
    >
      <TextView style={[styles.position, isOwn && styles.white]}>{position}</TextView>
      <ClubPicture club={club} size={25} />
      <View style={styles.name}>
        <TextView truncate smallBold={isOwn} opacity={club.club_name ? 1 : 0.4}>
          {isOwn ? `${name} (your club)` : name}
        </TextView>
      </View>
      <TextView smallBold style={tabular}>
        {club.total_points}
      </TextView>
    </Pressable>
  );
}

/**
 * No top border and only the lower corners rounded, so the table joins the podium above it.
 */
const styles = StyleSheet.create({
  table: {
    overflow: 'hidden',
    borderWidth: 1,
    borderTopWidth: 0,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    borderColor: palette.hairline,
  },
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    backgroundColor: palette.darkforeground,
  },
  raised: { backgroundColor: palette.card },
  own: { backgroundColor: '#47489e' },
  position: {
    ...tabular,
    minWidth: 20,
    fontFamily: bold,
    textAlign: 'center',
    color: palette.quiet,
  },
  white: { color: '#fff' },
  name: { flex: 1 },
});
