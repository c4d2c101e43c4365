import { use, type ReactNode } from 'react';
import { View } from 'react-native';

import { StoredHeightsContext, storeHeight } from './storedHeights';

interface KeptPlaceProps {
  name: string;
  /** What belongs here may still come. */
  isAwaited: boolean;
  /** Its shape. */
  skeleton: ReactNode;
  /** The tour shows the matches alone. */
  isFaint?: boolean;
  children?: ReactNode;
}

/**
 * For what comes later than the matches around it, or not at all: as much room as it took last time, so
 * that nothing moves when it comes.
 */
export function ReservedSpace({ name, isAwaited, skeleton, isFaint, children }: KeptPlaceProps) {
  const height = use(StoredHeightsContext)[name];
  if (isAwaited) return !!height && <View style={{ height, overflow: 'hidden' }}>{skeleton}</View>;
  return (
    <View
      onLayout={({ nativeEvent }) => storeHeight(name, nativeEvent.layout.height)}
      // Who can hardly see a thing does not mean to press it.
      style={isFaint && { opacity: 0.2, pointerEvents: 'none' }}
    >
      {children}
    </View>
  );
}
