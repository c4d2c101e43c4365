import { useEffect, useEffectEvent, useState } from 'react';
import PdfView from 'react-native-pdf';
import { REQUEST_TIMEOUT } from '../fetchWithTimeout';
import type { PdfProps } from './types';

/** The library itself waits without end for a document that does not come, or stops in the middle. */
export function Pdf({ url, onLoad, onError, style }: PdfProps) {
  const [share, setShare] = useState(0);
  const [isThere, setThere] = useState(false);
  const giveUp = useEffectEvent(onError);
  useEffect(() => {
    if (isThere) return;
    const timer = setTimeout(() => giveUp(), REQUEST_TIMEOUT);
    return () => clearTimeout(timer);
  }, [share, isThere]);

  return (
    <PdfView
      // From its cache, one that came broken would come broken for ever.
      source={{ uri: url, cache: false }}
      // By default, the library accepts every certificate.
      trustAllCerts={false}
      // It would count up in black on the dark screen.
      renderActivityIndicator={() => <></>}
      onLoadProgress={setShare}
      onLoadComplete={() => {
        setThere(true);
        onLoad();
      }}
      onError={onError}
      style={style}
    />
  );
}
