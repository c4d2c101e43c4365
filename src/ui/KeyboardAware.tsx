import { useEffect, useRef, type ReactNode } from 'react';
import { Keyboard, ScrollView, View, type LayoutChangeEvent } from 'react-native';

import { AboveKeyboard } from './AboveKeyboard';

interface KeyboardAwareProps {
  children?: ReactNode;
  /** Stays in sight under what scrolls, right above the keyboard while that is open. */
  footer?: ReactNode;
  /** Scrolls to the end whenever the content grows. */
  showsEnd?: boolean;
  /** Gets the size of the whole page, which is lower while the keyboard is open. */
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** A page of a form. What is typed into stays in sight; without the keyboard it is back at its top. */
export function KeyboardAware({ children, footer, showsEnd, onLayout }: KeyboardAwareProps) {
  const page = useRef<ScrollView>(null);
  useEffect(() => {
    const closing = Keyboard.addListener('keyboardDidHide', () => page.current?.scrollTo({ y: 0 }));
    return () => closing.remove();
  }, []);

  return (
    <AboveKeyboard>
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
    </AboveKeyboard>
  );
}

/** Browsers scroll a focused field to the very edge; this keeps some room below it. */
const inBrowser: object = { scrollPaddingBottom: 30 };
