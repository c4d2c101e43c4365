import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { WebViewProps } from './types';

const RIGHTS = 'allow-scripts allow-forms allow-popups';

export function WebView({ source, onLoad, onMessage, onNavigate, style }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);

  useEffect(() => {
    if (!onMessage) return;
    const receive = ({ source: sender, data }: MessageEvent) => {
      if (sender === frame.current?.contentWindow && typeof data === 'string') onMessage(data);
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, [onMessage]);

  const handleLoad = () => {
    onLoad?.();
    const address = addressOf(frame.current);
    if (address) onNavigate?.(address);
  };

  return (
    <View style={style}>
      <iframe
        ref={frame}
        title="Web page"
        {...('uri' in source
          ? { src: source.uri, sandbox: `${RIGHTS} allow-same-origin` }
          : // A text would otherwise run as a part of the app.
            { srcDoc: source.html, sandbox: RIGHTS })}
        onLoad={handleLoad}
        style={{ position: 'absolute', width: '100%', height: '100%', border: 'none' }}
      />
    </View>
  );
}

/** A browser tells nothing of a page from elsewhere but that it has loaded. */
function addressOf(frame: HTMLIFrameElement | null): string | undefined {
  try {
    return frame?.contentWindow?.location.href;
  } catch {
    return undefined;
  }
}
