import { useImperativeHandle, useRef } from 'react';
import { WebView as NativeWebView } from 'react-native-webview';
import type { WebViewProps } from './types';

export function WebView(props: WebViewProps) {
  const { ref, source, script, onLoad, onError, onMessage, onNavigate, mayLoad, style } = props;
  const view = useRef<NativeWebView>(null);
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    reload: () => view.current?.reload(),
  }));

  return (
    <NativeWebView
      ref={view}
      source={source}
      injectedJavaScript={script}
      onLoad={onLoad}
      onError={(event) => {
        // The library would show the address, and write it to the log.
        event.preventDefault();
        onError?.();
      }}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
      onNavigationStateChange={({ url, loading, canGoBack }) =>
        onNavigate?.(url, { isLoading: loading, canGoBack })
      }
      // The library opens by itself what is not on its list, and asks about the rest.
      originWhitelist={mayLoad && ['*']}
      onShouldStartLoadWithRequest={mayLoad && (({ url }) => mayLoad(url))}
      style={style}
    />
  );
}
