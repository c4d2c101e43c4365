import { use, type ReactNode } from 'react';
import { View } from 'react-native';

import { StoredHeightsContext, storeHeight } from './storedHeights';

interface ReservedSpaceProps {
  name: string;
  /** What belongs here may still come. */
  isLoading: boolean;
  /** Its shape. */
  skeleton: ReactNode;
  /** The tour shows the matches alone. */
  isDimmed?: boolean;
  children?: ReactNode;
}

/**
 * For what comes later than the matches around it, or not at all: as much room as it took last time, so
 * that nothing moves when it comes.
 */
export function ReservedSpace({
  name,
  isLoading,
  skeleton,
  isDimmed,
  children,
}: ReservedSpaceProps) {
  const height = use(StoredHeightsContext)[name];
  if (isLoading) return !!height && <View style={{ height, overflow: 'hidden' }}>{skeleton}</View>;
  return (
    <View
      onLayout={({ nativeEvent }) => storeHeight(name, nativeEvent.layout.height)}
      // Who can hardly see a thing does not mean to press it.
      style={isDimmed && { opacity: 0.2, pointerEvents: 'none' }}
    >
      {children}
    </View>
  );
}
