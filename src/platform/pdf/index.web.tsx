/*
 * Downloads the whole document, then shows it in an iframe through an object URL. The effect runs
 * once per `url`, and its cleanup cancels the download and releases the object URL.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { REQUEST_TIMEOUT } from '../fetchWithTimeout';
import type { PdfProps } from './types';

/** Ignores the server's content type: an HTML page would run as part of the app. */
const type = 'application/pdf';

export function Pdf({ url, onLoad, onError, style }: PdfProps) {
  const [src, setSrc] = useState<string>();
  // As an effect event, this calls the latest callbacks without being a dependency, so a parent
  // that passes new functions on each render doesn't restart the download.
  const notify = useEffectEvent((isLoaded: boolean) => (isLoaded ? onLoad() : onError()));

  useEffect(() => {
    const controller = new AbortController();
    let objectUrl = '';
    const load = async () => {
      const response = await fetch(url, {
        signal: AbortSignal.any([controller.signal, AbortSignal.timeout(REQUEST_TIMEOUT)]),
      });
      if (!response.ok) throw new Error(`The server answered ${response.status}`);
      const document = await response.arrayBuffer();
      // The cleanup has already run in this case, so an object URL created now would never be
      // revoked.
      if (controller.signal.aborted) return;
      objectUrl = URL.createObjectURL(new Blob([document], { type }));
      setSrc(objectUrl);
      notify(true);
    };
    load().catch(() => !controller.signal.aborted && notify(false));
    return () => {
      controller.abort();
      URL.revokeObjectURL(objectUrl);
    };
  }, [url]);

  return (
    <View style={style}>
      {!!src && (
        <iframe
          title="Document"
          src={src}
          style={{ position: 'absolute', width: '100%', height: '100%', border: 'none' }}
        />
      )}
    </View>
  );
}
