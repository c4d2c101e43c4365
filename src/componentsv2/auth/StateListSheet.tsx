import {
  BottomSheetBackdrop,
  BottomSheetModal,
  BottomSheetScrollView,
  type BottomSheetBackdropProps,
} from '@gorhom/bottom-sheet';
import { useEffect, useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { backButton } from '../../platform/backButton';
import { palette } from '../../ui/palette';
import { Table, Td, TextView, Tr } from '../../ui/UiKit';

export interface StateOption {
  value: string;
  label: string;
}

interface StateListSheetProps {
  header: string;
  stateList: readonly StateOption[];
  isOpen: boolean;
  onPick: (state: StateOption) => void;
  onClose: () => void;
}

const Backdrop = (props: BottomSheetBackdropProps) => (
  <BottomSheetBackdrop {...props} appearsOnIndex={0} disappearsOnIndex={-1} />
);

/** The states to choose from, in a sheet that comes from below. */
export function StateListSheet({
  header,
  stateList,
  isOpen,
  onPick,
  onClose,
}: StateListSheetProps) {
  const sheet = useRef<BottomSheetModal>(null);

  useEffect(() => {
    if (!isOpen) return;
    sheet.current?.present();
    return backButton.subscribe(() => {
      sheet.current?.dismiss();
      return true;
    });
  }, [isOpen]);

  return (
    <BottomSheetModal
      ref={sheet}
      snapPoints={[380, 480]}
      enableDynamicSizing={false}
      backdropComponent={Backdrop}
      backgroundStyle={styles.sheet}
      handleIndicatorStyle={styles.handle}
      onDismiss={onClose}
    >
      <TextView light mh={16} mb={8} accessibilityRole="header">
        {header}
      </TextView>
      <BottomSheetScrollView>
        <Table>
          {stateList.map((state, index) => (
            <Pressable
              key={state.value}
              accessibilityRole="button"
              onPress={() => {
                onPick(state);
                sheet.current?.dismiss();
              }}
            >
              <Tr
                minHeight={48}
                alignItems="center"
                paddingHorizontal={12}
                backgroundColor={index % 2 === 0 ? palette.darkforeground : undefined}
              >
                <Td flex={1}>
                  <TextView smallBold>{state.label}</TextView>
                </Td>
              </Tr>
            </Pressable>
          ))}
        </Table>
      </BottomSheetScrollView>
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: palette.background },
  handle: { backgroundColor: 'rgba(255,255,255,0.3)' },
});
