import { StyleSheet, View } from 'react-native';

import { WebView } from '../../../platform/webView';
import type { WebViewProps } from '../../../platform/webView/types';
import { getSvgSize } from './getSvgSize';
import { loadingPage } from './loadingPage';

interface SvgHtmlViewProps extends Omit<WebViewProps, 'source' | 'style'> {
  width?: number;
  height?: number;
}

/** Animation shown while the contacts are read and compared. */
export function SvgHtmlView({ width, height, ...rest }: SvgHtmlViewProps) {
  const size = getSvgSize(loadingPage, { width, height });
  return (
    <View accessible accessibilityRole="progressbar" style={[styles.fixed, size]}>
      <WebView {...rest} source={{ html: loadingPage }} style={[styles.fixed, size]} />
    </View>
  );
}

const styles = StyleSheet.create({
  fixed: { flexGrow: 0, flexShrink: 0, backgroundColor: 'transparent', pointerEvents: 'none' },
});
