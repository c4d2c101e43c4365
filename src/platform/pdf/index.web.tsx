import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { REQUEST_TIMEOUT } from '../fetchWithTimeout';
import type { PdfProps } from './types';

/** Whatever the server calls it: a page would run as a part of the app. */
const type = 'application/pdf';

export function Pdf({ url, onLoad, onError, style }: PdfProps) {
  const [address, setAddress] = useState<string>();
  const tell = useEffectEvent((isThere: boolean) => (isThere ? onLoad() : onError()));

  useEffect(() => {
    const gone = new AbortController();
    let made = '';
    const load = async () => {
      const response = await fetch(url, {
        signal: AbortSignal.any([gone.signal, AbortSignal.timeout(REQUEST_TIMEOUT)]),
      });
      if (!response.ok) throw new Error(`The server answered ${response.status}`);
      const document = await response.arrayBuffer();
      if (gone.signal.aborted) return;
      made = URL.createObjectURL(new Blob([document], { type }));
      setAddress(made);
      tell(true);
    };
    load().catch(() => !gone.signal.aborted && tell(false));
    return () => {
      gone.abort();
      URL.revokeObjectURL(made);
    };
  }, [url]);

  return (
    <View style={style}>
      {!!address && (
        <iframe
          title="Document"
          src={address}
          style={{ position: 'absolute', width: '100%', height: '100%', border: 'none' }}
        />
      )}
    </View>
  );
}
