import type { StyleProp, ViewStyle } from 'react-native';

export interface PdfProps {
  /** Where the document is. One that does not come leaves the view empty. */
  url: string;
  style?: StyleProp<ViewStyle>;
}
