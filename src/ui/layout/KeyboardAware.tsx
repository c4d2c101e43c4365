import { useCallback, useEffect, useRef, type ReactNode, type RefObject } from 'react';
import {
  Keyboard,
  Platform,
  ScrollView,
  View,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';

import { KeepFieldVisibleContext } from '../forms/KeepFieldVisibleContext';
import { AboveKeyboard } from './AboveKeyboard';

interface KeyboardAwareProps {
  children?: ReactNode;
  /** Stays visible below the scrolling content, directly above the open keyboard. */
  footer?: ReactNode;
  /** Scrolls to the end, and again whenever the content grows. */
  scrollsToEnd?: boolean;
  /** Receives the size of the whole page, which is lower while the keyboard is open. */
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** In ms. When the page becomes lower, the phone first scrolls to the focused field itself. */
const SCROLL_DELAY = 300;
const MARGIN = 8;

/**
 * Scrolls to the focused field with its error message. Phones scroll only to the field, and the
 * message may appear later.
 */
function useVisibleField(page: RefObject<ScrollView | null>) {
  const visiblePart = useRef({ from: 0, height: 0 });
  const field = useRef<View>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const content = useRef<View>(null);
  const scroll = () => {
    // Browsers don't report the keyboard.
    const isTyping = Platform.OS === 'web' || Keyboard.isVisible();
    if (!isTyping || !content.current) return;
    field.current?.measureLayout(content.current, (_left, top, _width, height) => {
      const { from, height: visibleHeight } = visiblePart.current;
      const end = top + height + MARGIN;
      if (end > from + visibleHeight) page.current?.scrollTo({ y: end - visibleHeight });
    });
  };
  const scrollSoon = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(scroll, SCROLL_DELAY);
  };
  return {
    content,
    scrollSoon,
    setField: useCallback((next: View | null) => {
      field.current = next;
    }, []),
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      visiblePart.current.from = nativeEvent.contentOffset.y;
    },
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      visiblePart.current.height = nativeEvent.layout.height;
      scrollSoon();
    },
  };
}

/**
 * A scrolling form that keeps the focused field visible. When the keyboard closes, it scrolls back
 * to the top.
 */
export function KeyboardAware({ children, footer, scrollsToEnd, onLayout }: KeyboardAwareProps) {
  const page = useRef<ScrollView>(null);
  const {
    content,
    setField,
    scrollSoon,
    onScroll,
    onLayout: onScrollAreaLayout,
  } = useVisibleField(page);
  useEffect(() => {
    const hideListener = Keyboard.addListener('keyboardDidHide', () =>
      page.current?.scrollTo({ y: 0 }),
    );
    return () => hideListener.remove();
  }, []);
  useEffect(() => {
    if (!scrollsToEnd) return;
    // The phone scrolls to the focused field first.
    const timer = setTimeout(() => page.current?.scrollToEnd(), SCROLL_DELAY);
    return () => clearTimeout(timer);
  }, [scrollsToEnd]);

  return (
    <AboveKeyboard>
      <View style={{ flex: 1 }} onLayout={onLayout}>
        <ScrollView
          ref={page}
          onContentSizeChange={() => (scrollsToEnd ? page.current?.scrollToEnd() : scrollSoon())}
          onLayout={onScrollAreaLayout}
          onScroll={onScroll}
          scrollEventThrottle={16}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          style={webStyle}
          contentContainerStyle={{ flexGrow: 1 }}
        >
          <View ref={content} collapsable={false} style={{ flexGrow: 1 }}>
            <KeepFieldVisibleContext value={setField}>{children}</KeepFieldVisibleContext>
          </View>
        </ScrollView>
        {footer}
      </View>
    </AboveKeyboard>
  );
}

/** Browsers scroll a focused field to the very edge. This leaves some space below it. */
const webStyle: object = { scrollPaddingBottom: 30 };
