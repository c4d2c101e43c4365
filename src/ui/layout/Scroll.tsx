import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

import { useRefreshControl, type Refreshable } from '../hooks/useRefreshControl';

interface ScrollProps extends Omit<ScrollViewProps, 'refreshControl' | 'style'>, Refreshable {
  ref?: Ref<ScrollView>;
}

/** A page that scrolls as a whole. For long lists, use `List`. */
export function Scroll({ onRefresh, ...rest }: ScrollProps) {
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      {...rest}
      refreshControl={useRefreshControl({ onRefresh })}
    />
  );
}
