import { Pressable, StyleSheet, View } from 'react-native';

import type { SurveyOption } from '../../../core/records/survey';
import { star } from '../../../imagesv2/feedback/faces';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { FaceSlider } from './FaceSlider';
import { Floating } from './Floating';
import { moods } from './moods';

/** On low phones, a large face would push the buttons out of the sheet. */
const faceSize = palette.windowHeight < 600 ? 112 : 168;

export const Moods = ({ chosen, onChoose }: Omit<ChoiceProps, 'options'>) => {
  const { face, caption, colour } = moods[chosen]!;
  return (
    <>
      <View style={styles.centred}>
        <Floating svg={face} size={faceSize} />
        <TextView h1 fontSize={24} mt={12} style={styles.black}>
          {caption}
        </TextView>
      </View>
      <FaceSlider
        places={moods.map((each) => each.caption)}
        value={chosen}
        color={colour}
        onChange={onChoose}
      />
    </>
  );
};

interface ChoiceProps {
  options: readonly SurveyOption[];
  /** The index of the selected option. */
  chosen: number;
  onChoose: (place: number) => void;
}

export const Stars = ({ options, chosen, onChoose }: ChoiceProps) => (
  <View style={styles.stars}>
    {options.map(({ option }, index) => (
      <Pressable
        key={option ?? index}
        accessibilityRole="radio"
        accessibilityLabel={option ?? `${index + 1}`}
        aria-checked={index === chosen}
        onPress={() => onChoose(index)}
        style={styles.star}
      >
        <Icon
          name={star}
          width={36}
          height={36}
          fillColor={index <= chosen ? palette.yellow : palette.emptyState}
        />
      </Pressable>
    ))}
  </View>
);

export const Options = ({ options, chosen, onChoose }: ChoiceProps) =>
  options.map(({ option }, index) => (
    <Button
      key={option ?? index}
      quaternary
      width="80%"
      style={[styles.option, index === chosen && styles.chosen]}
      label={option}
      fontSize={14}
      onPress={() => onChoose(index)}
    />
  ));

const styles = StyleSheet.create({
  centred: { alignItems: 'center' },
  black: { color: '#000000' },
  stars: { flexDirection: 'row', gap: 8 },
  star: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  option: { height: 46 },
  chosen: { backgroundColor: palette.buttonGreen },
});
