import { WebView as NativeWebView } from 'react-native-webview';
import type { WebViewProps } from './types';

export function WebView({ source, onLoad, onMessage, onNavigate, style }: WebViewProps) {
  return (
    <NativeWebView
      source={source}
      onLoadEnd={onLoad}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
      onNavigationStateChange={onNavigate && (({ url }) => onNavigate(url))}
      style={style}
    />
  );
}
