import { use, type ReactNode } from 'react';
import { View } from 'react-native';

import { StoredHeightsContext, storeHeight } from './storedHeights';

interface ReservedSpaceProps {
  name: string;
  isLoading: boolean;
  skeleton: ReactNode;
  /** The tour for new users dims everything but the matches. */
  isDimmed?: boolean;
  children?: ReactNode;
}

/**
 * For content that loads later than the matches around it. Reserves the height of the last visit,
 * so that nothing moves when it appears.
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
      // Dimmed content can't be tapped.
      style={isDimmed && { opacity: 0.2, pointerEvents: 'none' }}
    >
      {children}
    </View>
  );
}
