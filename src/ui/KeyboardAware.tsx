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
const SCROLLED = 300;
const MARGIN = 8;

/** Phones bring a field into sight, but not what is wrong with it, which may appear later. */
function useFieldInSight(page: RefObject<ScrollView | null>) {
  const seen = useRef({ from: 0, height: 0 });
  const field = useRef<View>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const content = useRef<View>(null);
  const scroll = () => {
    // Browsers never tell of a keyboard.
    const isTyping = Platform.OS === 'web' || Keyboard.isVisible();
    if (!isTyping || !content.current) return;
    field.current?.measureLayout(content.current, (_left, top, _width, height) => {
      const { from, height: room } = seen.current;
      const end = top + height + MARGIN;
      if (end > from + room) page.current?.scrollTo({ y: end - room });
    });
  };
  const follow = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(scroll, SCROLLED);
  };
  return {
    content,
    follow,
    take: useCallback((next: View | null) => {
      field.current = next;
    }, []),
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      seen.current.from = nativeEvent.contentOffset.y;
    },
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      seen.current.height = nativeEvent.layout.height;
      follow();
    },
  };
}

/** A page of a form. What is typed into stays in sight; without the keyboard it is back at its top. */
export function KeyboardAware({ children, footer, scrollsToEnd, onLayout }: KeyboardAwareProps) {
  const page = useRef<ScrollView>(null);
  const { content, take, follow, onScroll, onLayout: onRoom } = useFieldInSight(page);
  useEffect(() => {
    const closing = Keyboard.addListener('keyboardDidHide', () => page.current?.scrollTo({ y: 0 }));
    return () => closing.remove();
  }, []);
  useEffect(() => {
    if (!scrollsToEnd) return;
    // What was typed last is brought into sight first.
    const timer = setTimeout(() => page.current?.scrollToEnd(), SCROLLED);
    return () => clearTimeout(timer);
  }, [scrollsToEnd]);

  return (
    <AboveKeyboard>
      <View style={{ flex: 1 }} onLayout={onLayout}>
        <ScrollView
          ref={page}
          onContentSizeChange={() => (scrollsToEnd ? page.current?.scrollToEnd() : follow())}
          onLayout={onRoom}
          onScroll={onScroll}
          scrollEventThrottle={16}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          style={inBrowser}
          contentContainerStyle={{ flexGrow: 1 }}
        >
          <View ref={content} collapsable={false} style={{ flexGrow: 1 }}>
            <KeepFieldVisibleContext value={take}>{children}</KeepFieldVisibleContext>
          </View>
        </ScrollView>
        {footer}
      </View>
    </AboveKeyboard>
  );
}

/** Browsers scroll a focused field to the very edge; this keeps some room below it. */
const inBrowser: object = { scrollPaddingBottom: 30 };
