/*
 * Renders a plain view whose label exposes the source and paused state to tests.
 */
import { View } from 'react-native';
import type { VideoProps } from '../../src/platform/video/types';

export function Video({ source, paused, style }: VideoProps) {
  return (
    <View
      testID="video"
      accessibilityLabel={`${source}${paused ? ', paused' : ''}`}
      style={style}
    />
  );
}
