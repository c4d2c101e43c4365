import { Pressable, StyleSheet } from 'react-native';

import { palette } from './palette';
import { Sheet } from './Sheet';
import { Scroll } from './Scroll';
import { Table, Td, Tr } from './Table';
import { TextView } from './TextView';

interface StateOption {
  value: string;
  label: string;
}

interface StateListSheetProps {
  header: string;
  stateList: readonly StateOption[];
  /** The sheet's height, for a short list. */
  height?: number;
  isOpen: boolean;
  onPick: (state: StateOption) => void;
  onClose: () => void;
}

/** The states to choose from, in a sheet that comes from below. */
export function StateListSheet({
  header,
  stateList,
  height,
  isOpen,
  onPick,
  onClose,
}: StateListSheetProps) {
  return (
    <Sheet snapPoints={height ? [height] : [380, 480]} isOpen={isOpen} onClose={onClose}>
      <TextView light align="center" mh={16} mb={8} accessibilityRole="header">
        {header}
      </TextView>
      <Scroll>
        <Table>
          {stateList.map((state, index) => (
            <Pressable
              key={state.value}
              accessibilityRole="button"
              onPress={() => {
                onPick(state);
                onClose();
              }}
            >
              <Tr
                minHeight={48}
                alignItems="center"
                paddingHorizontal={12}
                backgroundColor={index % 2 === 0 ? palette.darkforeground : undefined}
                style={row}
              >
                <Td flex={1} justifyContent="center">
                  <TextView smallBold>{state.label}</TextView>
                </Td>
              </Tr>
            </Pressable>
          ))}
        </Table>
      </Scroll>
    </Sheet>
  );
}

/** The two colours of the rows hardly differ. */
const row = {
  borderTopWidth: StyleSheet.hairlineWidth,
  borderTopColor: palette.divider,
};
