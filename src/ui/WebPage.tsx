import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { WebView } from '../platform/webView';
import type { WebViewHandle, WebViewProps } from '../platform/webView/types';
import { PageCover, type PageState } from './PageCover';

/** The app's window onto the web: it shows that a page is on its way, or could not be loaded. */
export function WebPage({ ref, onLoad, onError, style, ...rest }: WebViewProps) {
  const view = useRef<WebViewHandle>(null);
  const [state, setState] = useState<PageState>('loading');
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    reload: () => view.current?.reload(),
  }));

  return (
    <View style={[styles.full, style]}>
      <WebView
        {...rest}
        ref={view}
        onLoad={() => {
          setState('shown');
          onLoad?.();
        }}
        onError={() => {
          setState('failed');
          onError?.();
        }}
        style={styles.full}
      />
      <PageCover
        state={state}
        contentName="This page"
        onRetry={() => {
          setState('loading');
          // Who presses sees that it is tried, even where it fails at once.
          setTimeout(() => view.current?.reload(), 400);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ full: { flex: 1 } });
