import { memo, useEffect, useRef, useState, type ReactNode } from 'react';
import {
  Animated,
  Keyboard,
  KeyboardAvoidingView,
  Pressable,
  StyleSheet,
  View,
  type DimensionValue,
  type ScrollViewProps,
} from 'react-native';

import { palette } from './palette';
import { claimResponder } from './responders';
import { ScreenModal } from './ScreenModal';
import { Scroll } from './Scroll';
import type { SheetHeight } from './snapOffsets';
import { DOUBLE_TAP_WINDOW } from './tapRun';
import { useInsets } from './useInsets';
import { useIsKeyboardOpen } from './useIsKeyboardOpen';
import { useSheetSlide } from './useSheetSlide';

interface SheetProps {
  isOpen: boolean;
  /** The user has pulled it down, tapped beside it or gone back. */
  onClose: () => void;
  /**
   * By default the sheet is as high as what it holds, which scrolls where the phone is too low for it.
   * With heights at which it stays, the lowest first, its children fill it and scroll by themselves.
   */
  snapPoints?: readonly SheetHeight[];
  /** For a sheet without `snapPoints`. */
  onScroll?: ScrollViewProps['onScroll'];
  /** Stands over the middle of the upper edge and looks out above it. */
  topImage?: ReactNode;
  /** Stays in sight above what scrolls. The sheet is pulled by it: it holds no list. */
  header?: ReactNode;
  /** Stays in sight below what scrolls, and above an open keyboard. */
  footer?: ReactNode;
  bgColor?: string;
  /** The radius of its upper corners. */
  radius?: number;
  noHandle?: boolean;
  noDragging?: boolean;
  /** A tap beside it does not close it. */
  noOutsideTap?: boolean;
  children?: ReactNode;
}

/**
 * Comes from below over its screen. What it shows may be missing as soon as it closes: it slides away
 * as it was.
 */
export function Sheet(props: SheetProps) {
  const { isOpen } = props;
  const [isMounted, setMounted] = useState(isOpen);
  if (isOpen && !isMounted) setMounted(true);
  if (!isMounted) return null;
  return <OpenSheet {...props} onClosed={() => setMounted(false)} />;
}

function OpenSheet(props: SheetProps & { onClosed: () => void }) {
  const {
    isOpen,
    onClose,
    onClosed,
    snapPoints,
    bgColor = palette.background,
    radius = 16,
  } = props;
  const { top, bottom } = useInsets();
  // The keyboard covers what the phone's own buttons do.
  const bottomInset = useIsKeyboardOpen() ? 0 : bottom;
  const slide = useSheetSlide({ isOpen, onClose, onClosed, snapPoints });
  const height: DimensionValue | undefined = snapPoints?.at(-1);

  const openedAt = useRef(Infinity);
  useEffect(() => {
    openedAt.current = performance.now();
  }, [isOpen]);
  const tapOutside = () => {
    if (performance.now() - openedAt.current > DOUBLE_TAP_WINDOW) onClose();
  };

  return (
    <ScreenModal onBack={onClose}>
      <Animated.View style={[styles.veil, { opacity: slide.backdropOpacity }]} />
      <KeyboardAvoidingView behavior="padding" style={[styles.room, { paddingTop: top }]}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Dismiss"
          disabled={props.noOutsideTap || !isOpen}
          onPress={tapOutside}
          style={snapPoints ? StyleSheet.absoluteFill : styles.outside}
        />
        <Animated.View
          {...(!props.noDragging && slide.dragHandlers)}
          onLayout={slide.onLayout}
          style={[
            styles.sheet,
            height === undefined ? styles.low : { height, maxHeight: '100%' },
            { backgroundColor: bgColor, paddingBottom: bottomInset + slide.hiddenHeight },
            { borderTopLeftRadius: radius, borderTopRightRadius: radius },
            !!props.topImage && styles.unclipped,
            !isOpen && styles.leaving,
            slide.style,
          ]}
        >
          <FrozenWhileClosing isOpen={isOpen}>
            <View {...claimResponder} style={!props.header && !props.noHandle && styles.reach}>
              {!props.noHandle && <View style={styles.handle} />}
              {props.header}
            </View>
            {snapPoints ? (
              <View style={styles.full}>{props.children}</View>
            ) : (
              <View style={styles.low}>
                <Scroll onScroll={props.onScroll} scrollEventThrottle={16}>
                  <View {...keyboardCloser}>{props.children}</View>
                </Scroll>
              </View>
            )}
            {props.footer}
            {!!props.topImage && <View style={styles.crest}>{props.topImage}</View>}
          </FrozenWhileClosing>
        </Animated.View>
      </KeyboardAvoidingView>
    </ScreenModal>
  );
}

/** With the keyboard open, a tap on nothing closes that. */
const keyboardCloser = { onStartShouldSetResponder: () => !Keyboard.isVisible() };

interface FrozenProps {
  isOpen: boolean;
  children: ReactNode;
}

/** Shows what the sheet held last while it slides away. */
const FrozenWhileClosing = memo(
  ({ children }: FrozenProps) => children,
  (_before, now) => !now.isOpen,
);

const styles = StyleSheet.create({
  full: { flex: 1 },
  low: { flexShrink: 1 },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.7)' },
  room: { flex: 1, justifyContent: 'flex-end' },
  outside: { flexGrow: 1, minHeight: 48 },
  sheet: {
    overflow: 'hidden',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: palette.emptyState,
  },
  unclipped: { overflow: 'visible' },
  // What it shows has been answered. A second press would do the same again.
  leaving: { pointerEvents: 'none' },
  crest: { position: 'absolute', top: -30, left: 0, right: 0, alignItems: 'center' },
  // A finger needs more than the handle's own height, also where that stands alone.
  reach: { zIndex: 1, marginBottom: -12, paddingBottom: 12 },
  handle: {
    alignSelf: 'center',
    width: 32,
    height: 4,
    marginVertical: 8,
    borderRadius: 2,
    backgroundColor: 'rgba(255,255,255,0.3)',
  },
});
