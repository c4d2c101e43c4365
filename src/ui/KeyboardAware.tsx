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

import { AboveKeyboard } from './AboveKeyboard';
import { KeepFieldVisibleContext } from './KeepFieldVisibleContext';

interface KeyboardAwareProps {
  children?: ReactNode;
  /** Stays in sight under what scrolls, right above the keyboard while that is open. */
  footer?: ReactNode;
  /** Scrolls to the end, and again whenever the content grows. */
  scrollsToEnd?: boolean;
  /** Gets the size of the whole page, which is lower while the keyboard is open. */
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** A page that has become lower scrolls to the field by itself first. */
const SCROLL_DELAY = 300;
const MARGIN = 8;

/** Phones bring a field into sight, but not what is wrong with it, which may appear later. */
function useVisibleField(page: RefObject<ScrollView | null>) {
  const visiblePart = useRef({ from: 0, height: 0 });
  const field = useRef<View>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const content = useRef<View>(null);
  const scroll = () => {
    // Browsers never tell of a keyboard.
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

/** A page of a form. What is typed into stays in sight; without the keyboard it is back at its top. */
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
    // What was typed last is brought into sight first.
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

/** Browsers scroll a focused field to the very edge; this keeps some room below it. */
const webStyle: object = { scrollPaddingBottom: 30 };
