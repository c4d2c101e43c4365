import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { device } from '../device';
import type { WebViewProps } from './types';

// Without `allow-same-origin`, no page can access the app, even if it is served from the same host.
const SANDBOX_RIGHTS = 'allow-scripts allow-forms allow-popups';
const ALLOWED_FEATURES = 'accelerometer *; gyroscope *; autoplay *; fullscreen *';

/** Pages of the sandbox report their navigation, since browsers don't. */
type PageMessage = { navigatedTo: string } | { opens: string };

/** Each source starts with a new history. */
export const WebView = (props: WebViewProps) => (
  <Frame key={'uri' in props.source ? props.source.uri : props.source.html} {...props} />
);

function Frame(props: WebViewProps) {
  const { ref, source, script, onLoad, onError, onMessage, onNavigate, shouldLoad, style } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  /** The last one is visible. The browser's own history belongs to the app. */
  const visitedUrls = useRef('uri' in source ? [source.uri] : []);
  const hasReported = useRef(false);

  const notifyNavigation = (isLoading: boolean) => {
    const url = visitedUrls.current.at(-1);
    if (url) onNavigate?.(url, { isLoading, canGoBack: visitedUrls.current.length > 1 });
  };
  const load = () => {
    const url = visitedUrls.current.at(-1);
    if (!url) return;
    hasReported.current = false;
    notifyNavigation(true);
    frame.current?.contentWindow?.location.replace(url);
  };
  const open = (url: string) => {
    const isWebUrl = /^https?:/i.test(url);
    if (shouldLoad && !shouldLoad(url)) return;
    if (!isWebUrl) return void device.openUrl(url).catch(() => {});
    visitedUrls.current.push(url);
    load();
  };
  useImperativeHandle(ref, () => ({
    goBack() {
      if (visitedUrls.current.length < 2) return;
      visitedUrls.current.pop();
      load();
    },
    reload: load,
  }));

  const handlePageMessage = useEffectEvent((message: unknown) => {
    if (typeof message === 'string') return onMessage?.(message);
    if (!isPageMessage(message)) return;
    if ('opens' in message) return open(message.opens);
    hasReported.current = true;
    // The page may have been redirected.
    visitedUrls.current.splice(-1, 1, message.navigatedTo);
    notifyNavigation(true);
  });
  useEffect(() => {
    const handleMessage = ({ source: sender, data }: MessageEvent<unknown>) => {
      if (sender === frame.current?.contentWindow) handlePageMessage(data);
    };
    window.addEventListener('message', handleMessage);
    return () => window.removeEventListener('message', handleMessage);
  }, []);

  const handleLoad = async () => {
    const url = visitedUrls.current.at(-1);
    // Browsers also fire `onLoad` for their own error pages.
    const isLoaded = !url || hasReported.current || (await isReachable(url));
    if (!frame.current || url !== visitedUrls.current.at(-1)) return;
    notifyNavigation(false);
    if (!isLoaded) return onError?.();
    if (script) frame.current.contentWindow?.postMessage({ runs: script }, '*');
    onLoad?.();
  };

  return (
    <View style={style}>
      <iframe
        ref={frame}
        title="Web page"
        {...('uri' in source ? { src: source.uri } : { srcDoc: source.html })}
        sandbox={SANDBOX_RIGHTS}
        allow={ALLOWED_FEATURES}
        onLoad={() => void handleLoad()}
        style={{ position: 'absolute', width: '100%', height: '100%', border: 'none' }}
      />
    </View>
  );
}

const isReachable = (url: string): Promise<boolean> =>
  fetch(url, { mode: 'no-cors' }).then(
    () => true,
    () => false,
  );

const isPageMessage = (data: unknown): data is PageMessage => {
  if (typeof data !== 'object' || data === null) return false;
  const { navigatedTo, opens } = data as Record<string, unknown>;
  return typeof (navigatedTo ?? opens) === 'string';
};
