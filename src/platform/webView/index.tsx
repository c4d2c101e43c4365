import { useImperativeHandle, useRef, useState } from 'react';
import { WebView as NativeWebView } from 'react-native-webview';
import { device } from '../device';
import type { WebViewProps } from './types';

export function WebView(props: WebViewProps) {
  const { ref, source, script, onLoad, onError, onMessage, onNavigate, shouldLoad, style } = props;
  const view = useRef<NativeWebView>(null);
  // Android may end the process of a page to free memory. Its view stays empty, so a new one
  // replaces it.
  const [viewKey, setViewKey] = useState(0);
  const isProcessGone = useRef(false);
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    reload() {
      if (isProcessGone.current) setViewKey(viewKey + 1);
      else view.current?.reload();
      isProcessGone.current = false;
    },
  }));

  const shouldLoadHere = (url: string): boolean => {
    if (shouldLoad && !shouldLoad(url)) return false;
    if (/^(https?|about):/i.test(url)) return true;
    void device.openUrl(url).catch(() => {});
    return false;
  };

  return (
    <NativeWebView
      key={viewKey}
      ref={view}
      source={source}
      injectedJavaScript={script}
      onLoad={onLoad}
      onError={(event) => {
        // By default, the library shows the URL, and logs it.
        event.preventDefault();
        onError?.();
      }}
      onRenderProcessGone={() => {
        isProcessGone.current = true;
        onError?.();
      }}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
      onNavigationStateChange={({ url, loading, canGoBack }) =>
        onNavigate?.(url, { isLoading: loading, canGoBack })
      }
      // By default, the library only opens URLs that the app's manifest lists.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => shouldLoadHere(url)}
      // By default, every page gets the location without a question.
      geolocationEnabled={false}
      // Links to a new window would open in an invisible one.
      setSupportMultipleWindows={false}
      style={style}
    />
  );
}
