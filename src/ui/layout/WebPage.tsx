import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { WebView } from '../../platform/webView';
import type { WebViewHandle, WebViewProps } from '../../platform/webView/types';
import { PageCover, type PageState } from './PageCover';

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
          // Shows the spinner for a moment even if the attempt fails immediately.
          setTimeout(() => view.current?.reload(), 400);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ full: { flex: 1 } });
