import type { StyleProp, ViewStyle } from 'react-native';

export interface PdfProps {
  url: string;
  onLoad: () => void;
  /** The view stays empty. */
  onError: () => void;
  style?: StyleProp<ViewStyle>;
}
