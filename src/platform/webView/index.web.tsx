import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { device } from '../device';
import type { WebViewProps } from './types';

// Without an origin of its own, no page reaches the app, even one that is served beside it.
const RIGHTS = 'allow-scripts allow-forms allow-popups';
const SENSORS = 'accelerometer *; gyroscope *; autoplay *; fullscreen *';

/** What pages of the sandbox tell of themselves, since a browser keeps it from the app. */
type Word = { navigatedTo: string } | { opens: string };

/** Each source begins with a history of its own. */
export const WebView = (props: WebViewProps) => (
  <Frame key={'uri' in props.source ? props.source.uri : props.source.html} {...props} />
);

function Frame(props: WebViewProps) {
  const { ref, source, script, onLoad, onError, onMessage, onNavigate, mayLoad, style } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  /** The page that is shown, after those before it. The browser's own history belongs to the app. */
  const pages = useRef('uri' in source ? [source.uri] : []);
  const hasSpoken = useRef(false);

  const tell = (isLoading: boolean) => {
    const url = pages.current.at(-1);
    if (url) onNavigate?.(url, { isLoading, canGoBack: pages.current.length > 1 });
  };
  const load = () => {
    const url = pages.current.at(-1);
    if (!url) return;
    hasSpoken.current = false;
    tell(true);
    frame.current?.contentWindow?.location.replace(url);
  };
  const open = (url: string) => {
    const isOfWeb = /^https?:/i.test(url);
    if (mayLoad && !mayLoad(url)) return;
    if (!isOfWeb) return void device.openUrl(url).catch(() => {});
    pages.current.push(url);
    load();
  };
  useImperativeHandle(ref, () => ({
    goBack() {
      if (pages.current.length < 2) return;
      pages.current.pop();
      load();
    },
    reload: load,
  }));

  const hear = useEffectEvent((word: unknown) => {
    if (typeof word === 'string') return onMessage?.(word);
    if (!isWord(word)) return;
    if ('opens' in word) return open(word.opens);
    hasSpoken.current = true;
    // It may have been led on from the address that was asked for.
    pages.current.splice(-1, 1, word.navigatedTo);
    tell(true);
  });
  useEffect(() => {
    const receive = ({ source: sender, data }: MessageEvent<unknown>) => {
      if (sender === frame.current?.contentWindow) hear(data);
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, []);

  const finish = async () => {
    const url = pages.current.at(-1);
    // A browser calls its own page about a failure loaded, too.
    const isThere = !url || hasSpoken.current || (await isReachable(url));
    if (!frame.current || url !== pages.current.at(-1)) return;
    tell(false);
    if (!isThere) return onError?.();
    if (script) frame.current.contentWindow?.postMessage({ runs: script }, '*');
    onLoad?.();
  };

  return (
    <View style={style}>
      <iframe
        ref={frame}
        title="Web page"
        {...('uri' in source ? { src: source.uri } : { srcDoc: source.html })}
        sandbox={RIGHTS}
        allow={SENSORS}
        onLoad={() => void finish()}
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

const isWord = (data: unknown): data is Word => {
  if (typeof data !== 'object' || data === null) return false;
  const { navigatedTo, opens } = data as Record<string, unknown>;
  return typeof (navigatedTo ?? opens) === 'string';
};
