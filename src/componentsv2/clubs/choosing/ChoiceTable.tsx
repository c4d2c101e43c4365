import type { Dispatch, ReactElement, ReactNode, SetStateAction } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { formPictures } from '../../../imagesv2/ui/formPictures';
import { Avatar } from '../../../ui/Avatar';
import { LevelBadge } from '../../../ui/game/LevelBadge';
import { List } from '../../../ui/layout/List';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { toggle, toggleAll, type Candidate, type Choices } from './choices';

interface ChoiceTableProps {
  rows: readonly Candidate[];
  choices: Choices;
  onChange: Dispatch<SetStateAction<Choices>>;
  title: string;
  empty: ReactElement;
  onRefresh?: () => unknown;
  onEndReached?: () => unknown;
}

export function ChoiceTable({ rows, choices, onChange, title, ...rest }: ChoiceTableProps) {
  return (
    <View style={styles.table}>
      {rows.length > 0 && (
        <CheckboxRow
          label="Select all"
          isTicked={choices.isAll}
          onPress={() => onChange((current) => toggleAll(current, rows))}
          style={styles.titles}
        >
          <TextView extraSmall opacity={0.6} style={styles.name}>
            {title}
          </TextView>
          <TextView extraSmall opacity={0.6}>
            Level
          </TextView>
        </CheckboxRow>
      )}
      <List
        {...rest}
        data={rows}
        extraData={choices}
        keyExtractor={({ id }) => String(id)}
        testID="choices"
        onEndReachedThreshold={0.5}
        renderItem={({ item: { id, name, photo, level, isDisabled }, index }) => (
          <CheckboxRow
            label={name}
            isTicked={choices.ids.includes(id)}
            isDisabled={isDisabled}
            onPress={() => onChange((current) => toggle(current, id, rows))}
            style={index % 2 === 0 && styles.dark}
          >
            <Avatar md src={photo} />
            <View style={styles.name}>
              <TextView smallBold truncate>
                {name}
              </TextView>
            </View>
            <LevelBadge level={level} />
          </CheckboxRow>
        )}
      />
    </View>
  );
}

interface CheckboxRowProps {
  label?: string;
  isTicked: boolean;
  isDisabled?: boolean;
  onPress: () => void;
  style?: object | false;
  children: ReactNode;
}

const CheckboxRow = ({
  label,
  isTicked,
  isDisabled = false,
  onPress,
  style,
  children,
}: CheckboxRowProps) => (
  <Pressable
    accessibilityRole="checkbox"
    accessibilityLabel={label}
    aria-checked={isTicked}
    disabled={isDisabled}
    onPress={onPress}
    style={({ pressed }) => [
      styles.row,
      style,
      isDisabled && styles.disabled,
      pressed && styles.pressed,
    ]}
  >
    <SvgDrawing
      svg={formPictures[isTicked ? 'checkmark-active' : 'checkbox-inactive']}
      width={24}
      height={24}
    />
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  table: { flex: 1 },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
  },
  titles: { minHeight: 44, backgroundColor: palette.card },
  dark: { backgroundColor: palette.darkforeground },
  disabled: { opacity: 0.5 },
  pressed: { backgroundColor: palette.emptyState },
  name: { flex: 1 },
});
