import { useRef } from 'react';
import { Pressable, type ScrollView, StyleSheet } from 'react-native';

import { Icon } from '../Icon';
import { Scroll } from '../layout/Scroll';
import { Sheet } from '../overlays/Sheet';
import { Table, Td, Tr } from '../Table';
import { TextView } from '../TextView';
import { miscIcons } from '../theme/icons';
import { palette } from '../theme/palette';

interface StateOption {
  value: string;
  label: string;
}

interface StateListSheetProps {
  header: string;
  stateList: readonly StateOption[];
  selectedValue?: string;
  /** In points. Replaces the two default heights. */
  height?: number;
  isOpen: boolean;
  onPick: (state: StateOption) => void;
  onClose: () => void;
  /** Called after the closing animation. */
  onClosed?: () => void;
}

export function StateListSheet({
  header,
  stateList,
  selectedValue,
  height,
  isOpen,
  onPick,
  onClose,
  onClosed,
}: StateListSheetProps) {
  const list = useRef<ScrollView>(null);
  return (
    <Sheet
      snapPoints={height ? [height] : [380, 480]}
      isOpen={isOpen}
      onClose={onClose}
      onClosed={onClosed}
    >
      <TextView light align="center" mh={16} mb={8} accessibilityRole="header">
        {header}
      </TextView>
      <Scroll ref={list}>
        <Table>
          {stateList.map((state, index) => (
            <Pressable
              key={state.value}
              accessibilityRole="button"
              accessibilityState={{ selected: state.value === selectedValue }}
              onLayout={({ nativeEvent: { layout } }) => {
                if (state.value !== selectedValue) return;
                // Scrolls to the selected row, with two rows above it.
                list.current?.scrollTo({ y: layout.y - 2 * layout.height, animated: false });
              }}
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
                {state.value === selectedValue && (
                  <Icon name={miscIcons.tickWhite} width={20} height={20} style={tick} />
                )}
              </Tr>
            </Pressable>
          ))}
        </Table>
      </Scroll>
    </Sheet>
  );
}

/** Absolute, so that the label stays centred. */
const tick = { position: 'absolute', right: 12 } as const;

/** The row colours are hard to distinguish, so there are lines, too. */
const row = {
  borderTopWidth: StyleSheet.hairlineWidth,
  borderTopColor: palette.divider,
};
