import { use, type ReactNode } from 'react';
import { View } from 'react-native';

import { keepHeight, KeptHeights } from './keptHeights';

interface KeptPlaceProps {
  name: string;
  /** What belongs here may still come. */
  isAwaited: boolean;
  /** Its shape. */
  bones: ReactNode;
  /** The tour shows the matches alone. */
  isFaint?: boolean;
  children?: ReactNode;
}

/**
 * For what comes later than the matches around it, or not at all: as much room as it took last time, so
 * that nothing moves when it comes.
 */
export function KeptPlace({ name, isAwaited, bones, isFaint, children }: KeptPlaceProps) {
  const height = use(KeptHeights)[name];
  if (isAwaited) return !!height && <View style={{ height, overflow: 'hidden' }}>{bones}</View>;
  return (
    <View
      onLayout={({ nativeEvent }) => keepHeight(name, nativeEvent.layout.height)}
      // Who can hardly see a thing does not mean to press it.
      style={isFaint && { opacity: 0.2, pointerEvents: 'none' }}
    >
      {children}
    </View>
  );
}
