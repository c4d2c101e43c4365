import { useImperativeHandle, useRef, useState } from 'react';
import { WebView as NativeWebView } from 'react-native-webview';
import { device } from '../device';
import type { WebViewProps } from './types';

export function WebView(props: WebViewProps) {
  const { ref, source, script, onLoad, onError, onMessage, onNavigate, shouldLoad, style } = props;
  const view = useRef<NativeWebView>(null);
  // Android may end a page's process for want of memory: its view stays empty, and another takes its place.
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
        // The library would show the address, and write it to the log.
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
      // Of what is not on its list, the library opens only what the app's manifest names.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => shouldLoadHere(url)}
      // Links to a new window would lead into one that nobody sees.
      setSupportMultipleWindows={false}
      style={style}
    />
  );
}
