import { useEffect, useRef, type ReactNode } from 'react';
import {
  Keyboard,
  KeyboardAvoidingView,
  ScrollView,
  View,
  type LayoutChangeEvent,
} from 'react-native';

import { useInsets } from './useInsets';

interface KeyboardAwareProps {
  children?: ReactNode;
  /** Stays in sight under what scrolls, right above the keyboard while that is open. */
  footer?: ReactNode;
  /** Scrolls to the end whenever the content grows. */
  showsEnd?: boolean;
  /** The height of what stands above the page, such as the header, without the system's bar. */
  below?: number;
  /** Gets the size of the whole page, which is lower while the keyboard is open. */
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** A page of a form. What is typed into stays in sight; without the keyboard it is back at its top. */
export function KeyboardAware(props: KeyboardAwareProps) {
  const { children, footer, showsEnd, below = 0, onLayout } = props;
  const { top } = useInsets();
  const page = useRef<ScrollView>(null);
  useEffect(() => {
    const closing = Keyboard.addListener('keyboardDidHide', () => page.current?.scrollTo({ y: 0 }));
    return () => closing.remove();
  }, []);

  return (
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={top + below}
      style={{ flex: 1 }}
    >
      <View style={{ flex: 1 }} onLayout={onLayout}>
        <ScrollView
          ref={page}
          onContentSizeChange={() => showsEnd && page.current?.scrollToEnd()}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          style={inBrowser}
          contentContainerStyle={{ flexGrow: 1 }}
        >
          {children}
        </ScrollView>
        {footer}
      </View>
    </KeyboardAvoidingView>
  );
}

/** Browsers scroll a focused field to the very edge; this keeps some room below it. */
const inBrowser: object = { scrollPaddingBottom: 30 };
