import { useImperativeHandle, useLayoutEffect } from 'react';
import { View } from 'react-native';
import type { WebViewProps } from '../../src/platform/webView/types';

/** The last rendered web view. Tests can call its props like the page would. */
export const webView = {
  props: {} as WebViewProps,
  goBack: jest.fn(),
  reload: jest.fn(),
};

export function WebView(props: WebViewProps) {
  const { ref, source, style } = props;
  useLayoutEffect(() => {
    webView.props = props;
  });
  useImperativeHandle(ref, () => webView);
  return (
    <View
      testID="web-view"
      accessibilityLabel={'uri' in source ? source.uri : source.html}
      style={style}
    />
  );
}
