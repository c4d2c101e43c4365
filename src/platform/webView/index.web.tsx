import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { WebViewProps } from './types';

const RIGHTS = 'allow-scripts allow-forms allow-popups';

export function WebView({ source, onLoad, onMessage, onNavigate, style }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);

  useEffect(() => {
    const receive = ({ source: sender, data }: MessageEvent<unknown>) => {
      if (sender !== frame.current?.contentWindow) return;
      if (typeof data === 'string') onMessage?.(data);
      else if (isNavigation(data)) onNavigate?.(data.navigatedTo);
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, [onMessage, onNavigate]);

  return (
    <View style={style}>
      <iframe
        ref={frame}
        title="Web page"
        {...('uri' in source
          ? { src: source.uri, sandbox: `${RIGHTS} allow-same-origin` }
          : // A text would otherwise run as a part of the app.
            { srcDoc: source.html, sandbox: RIGHTS })}
        onLoad={onLoad}
        style={{ position: 'absolute', width: '100%', height: '100%', border: 'none' }}
      />
    </View>
  );
}

/** A browser does not tell where a page from elsewhere has gone. Pages of the sandbox say it themselves. */
const isNavigation = (data: unknown): data is { navigatedTo: string } =>
  typeof data === 'object' &&
  data !== null &&
  'navigatedTo' in data &&
  typeof data.navigatedTo === 'string';
