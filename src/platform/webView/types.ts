import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewProps {
  source: { uri: string } | { html: string };
  onLoad?: () => void;
  /** A text that the page posts to the app. */
  onMessage?: (text: string) => void;
  /** Every page that the user comes to, as far as the system tells. */
  onNavigate?: (url: string) => void;
  style?: StyleProp<ViewStyle>;
}
