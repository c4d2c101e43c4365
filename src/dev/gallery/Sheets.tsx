/*
 * Shows examples of the bottom sheet, each opened by a button of its own. The record of examples
 * drives both halves of the page: its keys become the buttons, and its entries become the mounted
 * sheets. Pressing a button stores that key as the open one, and the sheet whose key equals it
 * gets isOpen. Closing goes back through onClose, which resets the stored name.
 */
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';

import { buttonToast } from '../../ui/Button';
import { palette } from '../../ui/theme/palette';
import { Button, InputBox, List, Sheet, TextView, UserRow } from '../../ui/UiKit';
import { Choices, Section } from './Section';

/**
 * Gives "Rival 1" to "Rival 40". The names differ, so they can serve as keys in both the plain
 * rows and the list.
 */
const names = Array.from({ length: 40 }, (_, index) => `Rival ${index + 1}`);

const Title = ({ children }: { children: ReactNode }) => (
  <TextView h2 p={16} accessibilityRole="header">
    {children}
  </TextView>
);

const MainButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <View style={{ padding: 16 }}>
    <Button primary label={label} onPress={onPress} />
  </View>
);

/**
 * Every example takes the same two props and spreads them into its Sheet, so the page can control
 * all of them in one loop.
 */
type SheetExample = (props: { isOpen: boolean; onClose: () => void }) => ReactNode;

/**
 * Used as a button handler in place of onClose, so pressing that button shows the error and leaves
 * the sheet open behind it.
 */
const toast = () =>
  buttonToast({ title: 'Try again', description: 'The code is not valid.' }, 'Error');

/**
 * A new entry gets its button and its sheet without other changes. The key is shown to the user
 * and also identifies the sheet, so renaming it changes both together.
 */
const sheets: Record<string, SheetExample> = {
  'As high as its content': (props) => (
    <Sheet {...props}>
      <Title>Title of the sheet</Title>
      <TextView light mh={16}>
        One sentence that says what it is for.
      </TextView>
      <MainButton label="MAIN ACTION" onPress={props.onClose} />
    </Sheet>
  ),
  'Higher than the phone': (props) => (
    <Sheet
      {...props}
      header={<Title>It scrolls between</Title>}
      footer={<MainButton label="JOIN" onPress={props.onClose} />}
    >
      {names.map((name) => (
        <UserRow key={name} name={name} />
      ))}
    </Sheet>
  ),
  'Two heights': (props) => (
    <Sheet {...props} snapPoints={[380, 480]} header={<Title>Select States</Title>}>
      <List
        data={names}
        keyExtractor={String}
        renderItem={({ item }) => <UserRow name={item} onPress={props.onClose} />}
      />
    </Sheet>
  ),
  'A field, and a toast in front': (props) => (
    <Sheet {...props} footer={<MainButton label="CHECK" onPress={toast} />}>
      <View style={{ padding: 16 }}>
        <InputBox label="Your code" type="text" />
      </View>
    </Sheet>
  ),
  'Left by its button only': (props) => (
    <Sheet {...props} bgColor={palette.modalBackground} noHandle noDragging noOutsideTap>
      <Title>Your location is needed</Title>
      <MainButton label="OKAY" onPress={props.onClose} />
    </Sheet>
  ),
};

/** All sheets are mounted, as on a screen, and one is open at a time. */
export function Sheets() {
  // Holds one name and not a flag for each sheet, so choosing a second sheet closes the first in
  // the same update.
  const [open, setOpen] = useState('');
  return (
    <Section title="Sheets">
      <Choices name="Sheets" choices={Object.keys(sheets)} onChoose={setOpen} />
      {Object.entries(sheets).map(([name, SheetExample]) => (
        <SheetExample key={name} isOpen={name === open} onClose={() => setOpen('')} />
      ))}
    </Section>
  );
}
