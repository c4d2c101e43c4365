/*
 * Lays out gallery pages. A section puts a heading over its children, and a sample puts a small
 * caption over a group of them. A set of choices is a sample in a row with a button for each
 * string, and it reports the pressed string to its caller. Nothing here holds state, so the page
 * that uses it decides what a choice does.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button, TextView } from '../../ui/UiKit';

export function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <TextView h2>{title}</TextView>
      {children}
    </View>
  );
}

interface SampleProps {
  name: string;
  /** In a row instead of a column. */
  row?: boolean;
  children: ReactNode;
}

/**
 * The row style comes last in the array, so its gap of 12 replaces the column's gap of 8. Without
 * row the second entry is falsy and React Native skips it.
 */
export function Sample({ name, row, children }: SampleProps) {
  return (
    <View style={styles.sample}>
      <TextView extraSmallLight>{name}</TextView>
      <View style={[styles.states, row && styles.row]}>{children}</View>
    </View>
  );
}

interface ChoicesProps<Choice extends string> {
  name: string;
  /**
   * Each string is the React key, the button's text and the value passed to onChoose, so the
   * strings must differ from one another.
   */
  choices: readonly Choice[];
  onChoose: (choice: Choice) => void;
}

/** Buttons that open sheets, modals or toasts. */
export function Choices<Choice extends string>(props: ChoicesProps<Choice>) {
  const { name, choices, onChoose } = props;
  return (
    <Sample name={name} row>
      {choices.map((choice) => (
        <Button
          key={choice}
          quaternary
          sm
          width="auto"
          borderRadius={4}
          onPress={() => onChoose(choice)}
        >
          <TextView>{choice}</TextView>
        </Button>
      ))}
    </Sample>
  );
}

const styles = StyleSheet.create({
  section: { gap: 16 },
  sample: { gap: 8 },
  states: { gap: 8 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
});
