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

import { DOUBLE_TAP_WINDOW } from '../hooks/tapRun';
import { ClosingContext } from '../hooks/useAfterRender';
import { useInsets } from '../hooks/useInsets';
import { useIsKeyboardOpen } from '../hooks/useIsKeyboardOpen';
import { useSheetSlide } from '../hooks/useSheetSlide';
import { claimResponder } from '../layout/responders';
import { Scroll } from '../layout/Scroll';
import { palette } from '../theme/palette';
import { ScreenModal } from './ScreenModal';
import type { SheetHeight } from './snapOffsets';

interface SheetProps {
  isOpen: boolean;
  /** Called when the user drags the sheet down, taps outside or goes back. */
  onClose: () => void;
  /** Called after the closing animation. */
  onClosed?: () => void;
  /**
   * By default, the sheet is as high as its content, and scrolls if the phone is too low for it.
   * With `snapPoints`, the lowest first, it stops at these heights, and its children fill it and
   * scroll themselves.
   */
  snapPoints?: readonly SheetHeight[];
  /** Only without `snapPoints`. */
  onScroll?: ScrollViewProps['onScroll'];
  /** Centred on the upper edge, half above the sheet. */
  topImage?: ReactNode;
  /**
   * Stays visible above the scrolling content. Users can drag the sheet by it, so it must not
   * contain a list.
   */
  header?: ReactNode;
  /** Stays visible below the scrolling content and above an open keyboard. */
  footer?: ReactNode;
  bgColor?: string;
  radius?: number;
  noHandle?: boolean;
  noDragging?: boolean;
  noOutsideTap?: boolean;
  children?: ReactNode;
}

/**
 * A bottom sheet. Its data may disappear as soon as it closes: it shows its last content during the
 * closing animation.
 */
export function Sheet(props: SheetProps) {
  const { isOpen, onClosed } = props;
  const [isMounted, setMounted] = useState(isOpen);
  if (isOpen && !isMounted) setMounted(true);
  if (!isMounted) return null;
  const close = () => {
    setMounted(false);
    onClosed?.();
  };
  return (
    <ClosingContext value={!isOpen}>
      <OpenSheet {...props} onClosed={close} />
    </ClosingContext>
  );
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
  // The open keyboard covers the navigation bar.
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

/** While the keyboard is open, a tap on the content's background closes it. */
const keyboardCloser = { onStartShouldSetResponder: () => !Keyboard.isVisible() };

interface FrozenProps {
  isOpen: boolean;
  children: ReactNode;
}

/** Keeps rendering the last content of the sheet while it closes. */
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
  // The user has already chosen. A second tap would repeat the action.
  leaving: { pointerEvents: 'none' },
  crest: { position: 'absolute', top: -30, left: 0, right: 0, alignItems: 'center' },
  // Enlarges the touch area of the handle if there is no header.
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
