import { Pressable, StyleSheet, View } from 'react-native';

import { SurveyIcons } from '../../../imagesv2/feedback/surveyIcons';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { palette } from '../../../ui/theme/palette';

interface OptionTileProps {
  option?: string;
  isChosen: boolean;
  /** True if the user can select several options. */
  isOneOfMany: boolean;
  onPress: () => void;
}

/** Two tiles fit in a row. */
const TILE_WIDTH = 0.46 * palette.windowWidth;
export const tileRowStyle = { width: 2 * TILE_WIDTH + 8, gap: 8 };

/** For options that are named after cricket scores. */
const marks: Partial<Record<string, { icon: string; caption: string }>> = {
  'Duck out': { icon: SurveyIcons.duckout, caption: 'Bad' },
  Single: { icon: SurveyIcons.single, caption: 'Okay' },
  Four: { icon: SurveyIcons.four, caption: 'Good' },
  Sixer: { icon: SurveyIcons.sixer, caption: 'Awesome' },
};

export function OptionTile({ option = '', isChosen, isOneOfMany, onPress }: OptionTileProps) {
  const mark = marks[option];
  return (
    <Pressable
      accessibilityRole={isOneOfMany ? 'checkbox' : 'radio'}
      accessibilityLabel={option}
      aria-checked={isChosen}
      onPress={onPress}
      style={[styles.tile, !mark && styles.plain, isChosen && styles.chosen]}
    >
      {mark && !isOneOfMany && <SvgDrawing svg={mark.icon} width={40} height={52} />}
      <View style={styles.words}>
        <TextView smallBold truncate2 align={mark ? undefined : 'center'}>
          {option}
        </TextView>
        {mark && (
          <TextView extraSmall opacity={0.6}>
            {mark.caption}
          </TextView>
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: {
    ...card,
    width: TILE_WIDTH,
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 8,
    borderWidth: 2,
  },
  plain: { justifyContent: 'center' },
  chosen: { borderColor: palette.secondary, backgroundColor: '#182A3A' },
  words: { flexShrink: 1 },
});
