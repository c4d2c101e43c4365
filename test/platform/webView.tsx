import { View } from 'react-native';
import type { WebViewProps } from '../../src/platform/webView/types';

export function WebView({ source, style }: WebViewProps) {
  return (
    <View
      testID="web-view"
      accessibilityLabel={'uri' in source ? source.uri : source.html}
      style={style}
    />
  );
}
