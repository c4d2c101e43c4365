import type { StyleProp, ViewStyle } from 'react-native';

export interface PdfProps {
  url: string;
  /** All of it is there. */
  onLoad: () => void;
  /** It does not come, and the view stays empty. */
  onError: () => void;
  style?: StyleProp<ViewStyle>;
}
