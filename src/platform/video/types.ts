import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoProps {
  /** A URL, or a bundled video by its `require` id. */
  source: string | number;
  fit: 'contain' | 'cover';
  loop?: boolean;
  paused?: boolean;
  muted?: boolean;
  onEnd?: () => void;
  style?: StyleProp<ViewStyle>;
}
