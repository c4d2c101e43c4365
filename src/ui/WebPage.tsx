import { useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { WebView } from '../platform/webView';
import type { WebViewHandle, WebViewProps } from '../platform/webView/types';
import { Button } from './Button';
import { palette } from './palette';
import { TextView } from './TextView';

/** The app's window onto the web: it shows that a page is on its way, or could not be loaded. */
export function WebPage({ ref, onLoad, onError, style, ...rest }: WebViewProps) {
  const view = useRef<WebViewHandle>(null);
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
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
      {state === 'loading' && (
        <View
          accessible
          accessibilityRole="progressbar"
          accessibilityLabel="Loading"
          style={styles.cover}
        >
          <ActivityIndicator size={60} color="#fff" />
        </View>
      )}
      {state === 'failed' && (
        <View style={[styles.cover, styles.failure]}>
          <TextView h2 align="center" accessibilityRole="header">
            This page did not load
          </TextView>
          <TextView light align="center" mb={16}>
            Check your connection and try again.
          </TextView>
          <Button
            primary
            label="TRY AGAIN"
            onPress={() => {
              setState('loading');
              // Who presses sees that it is tried, even where it fails at once.
              setTimeout(() => view.current?.reload(), 400);
            }}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  full: { flex: 1 },
  cover: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  failure: { gap: 12, padding: 24, backgroundColor: palette.background },
});
