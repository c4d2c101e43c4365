import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoProps {
  /** An address, or what `require` gives for a packaged video. */
  source: string | number;
  fit: 'contain' | 'cover';
  loop?: boolean;
  paused?: boolean;
  muted?: boolean;
  onEnd?: () => void;
  style?: StyleProp<ViewStyle>;
}
