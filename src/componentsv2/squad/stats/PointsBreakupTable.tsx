/*
 * Draws the sections of a points breakup as small tables with a name, a score and a points column.
 * The same markup serves a plain layout and a card layout, which differ only in the styles added
 * on top. Each row leaves the sign and colour of its points to a helper, where the cricket rules
 * apply. The result is an array of views without a wrapper, so the parent decides how the tables
 * are arranged.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import type { BreakupSection, BreakupTitle } from './breakupSections';

interface BreakupTableProps {
  /**
   * Titles must be unique among the sections, and names unique within a section, since they serve
   * as React keys.
   */
  sections: readonly BreakupSection[];
  /** Cricket shows "+4" instead of "+ 4", and 0 points in red. */
  isCricket?: boolean;
  /**
   * Puts each section in its own card, with taller rows and lines between them.
   */
  hasCards?: boolean;
}

/**
 * Typed by `BreakupTitle`, so a new title does not compile until it has an image here.
 */
const images: Record<BreakupTitle, number> = {
  'Batting Points': require('../../../imagesv2/squad/points-batting.svg'),
  'Bowling Points': require('../../../imagesv2/squad/points-bowling.svg'),
  'Fielding Points': require('../../../imagesv2/squad/points-bowling.svg'),
  'Raid Points': require('../../../imagesv2/squad/points-raiding.svg'),
  'Defending Points': require('../../../imagesv2/squad/points-defending.svg'),
  'Other Points': require('../../../imagesv2/squad/points-other.svg'),
  'General Points': require('../../../imagesv2/squad/points-general.svg'),
};

/**
 * A section without a title gets an empty key and no picture, but keeps its column headings. In
 * cards, the line is drawn above each row except the first.
 */
export const PointsBreakupTable = ({ sections, isCricket = false, hasCards }: BreakupTableProps) =>
  sections.map(({ title, rows }) => (
    <View key={title ?? ''} style={hasCards && styles.card}>
      <View style={[styles.title, hasCards && styles.cardTitle]}>
        {title && <Image source={images[title]} style={styles.picture} />}
        <TextView smallBold truncate style={styles.name}>
          {title}
        </TextView>
        <TextView extraSmall opacity={0.6} align="right" width={60}>
          Score
        </TextView>
        <TextView extraSmall opacity={0.6} align="right" width={50}>
          Points
        </TextView>
      </View>
      {rows.map(({ name, value, points }, index) => (
        <View
          key={name}
          style={[styles.row, hasCards && styles.cardRow, hasCards && index > 0 && styles.line]}
        >
          <TextView small truncate opacity={0.8} style={styles.name}>
            {name}
          </TextView>
          <TextView small align="right" width={60} style={tabular}>
            {value}
          </TextView>
          <Points points={points} isCricket={isCricket} />
        </View>
      ))}
    </View>
  ));

/**
 * For 4 points, cricket shows "+4" and the other sports "+ 4". A loss such as -2 already has its
 * sign, so it is printed as it is.
 */
const Points = ({ points, isCricket }: { points?: number; isCricket: boolean }) => {
  const isEarned = !!points && points > 0;
  // Missing points are neither earned nor lost, so the cell stays empty and uncoloured. Zero
  // counts as lost in cricket only.
  const isLost = points !== undefined && (points < 0 || (points === 0 && isCricket));
  return (
    <TextView
      smallBold
      align="right"
      width={50}
      style={[tabular, isEarned && styles.earned, isLost && styles.lost]}
    >
      {isEarned ? `${isCricket ? '+' : '+ '}${points}` : points}
    </TextView>
  );
};

/**
 * The card variants come after the basic styles in the style arrays, so their heights win: 48
 * instead of 44 for a title, and 40 instead of 32 for a row.
 */
const styles = StyleSheet.create({
  title: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: palette.hairline,
  },
  picture: { width: 30, height: 30, marginRight: 8 },
  row: { height: 32, flexDirection: 'row', alignItems: 'center' },
  card: {
    ...card,
    overflow: 'hidden',
  },
  cardTitle: {
    height: 48,
    paddingHorizontal: 12,
    borderBottomWidth: 0,
    backgroundColor: palette.lightforeground,
  },
  cardRow: { height: 40, paddingHorizontal: 12 },
  line: { borderTopWidth: 1, borderTopColor: palette.hairline },
  name: { flex: 1 },
  earned: { color: palette.secondary },
  lost: { color: palette.red },
});
