import BottomSheet, {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
} from '@gorhom/bottom-sheet';
import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { Modal, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { backButton } from '../platform/backButton';
import { palette } from './palette';

interface SheetProps {
  isOpen: boolean;
  /** The user has pulled it down, tapped beside it or gone back. */
  onClose: () => void;
  /** The heights at which it stays, the lowest first. */
  snapPoints: (number | string)[];
  children?: ReactNode;
}

const Backdrop = (props: BottomSheetBackdropProps) => (
  <BottomSheetBackdrop {...props} appearsOnIndex={0} disappearsOnIndex={-1} />
);

/** Comes from below, over everything else. Lists inside are the sheet library's own. */
export function Sheet({ isOpen, onClose, snapPoints, children }: SheetProps) {
  const sheet = useRef<BottomSheet>(null);
  const [isThere, setThere] = useState(isOpen);
  if (isOpen && !isThere) setThere(true);
  const close = useEffectEvent(() => onClose());

  useEffect(() => {
    if (!isOpen) {
      sheet.current?.close();
      return;
    }
    return backButton.subscribe(() => {
      close();
      return true;
    });
  }, [isOpen]);

  if (!isThere) return null;
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={onClose}>
      <GestureHandlerRootView style={styles.full}>
        <BottomSheet
          ref={sheet}
          snapPoints={snapPoints}
          enableDynamicSizing={false}
          enablePanDownToClose
          backdropComponent={Backdrop}
          backgroundStyle={styles.sheet}
          handleIndicatorStyle={styles.handle}
          onClose={() => {
            setThere(false);
            if (isOpen) onClose();
          }}
        >
          {children}
        </BottomSheet>
      </GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  full: { flex: 1 },
  sheet: { backgroundColor: palette.background },
  handle: { backgroundColor: 'rgba(255,255,255,0.3)' },
});
