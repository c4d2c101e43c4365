import { useEffect, useEffectEvent, useState } from 'react';
import PdfView from 'react-native-pdf';
import { REQUEST_TIMEOUT } from '../fetchWithTimeout';
import type { PdfProps } from './types';

/** The library itself waits without end for a document that does not come, or stops in the middle. */
export function Pdf({ url, onLoad, onError, style }: PdfProps) {
  const [progress, setProgress] = useState(0);
  const [isLoaded, setLoaded] = useState(false);
  const handleTimeout = useEffectEvent(onError);
  useEffect(() => {
    if (isLoaded) return;
    const timer = setTimeout(() => handleTimeout(), REQUEST_TIMEOUT);
    return () => clearTimeout(timer);
  }, [progress, isLoaded]);

  return (
    <PdfView
      // From its cache, one that came broken would come broken for ever.
      source={{ uri: url, cache: false }}
      // By default, the library accepts every certificate.
      trustAllCerts={false}
      // It would count up in black on the dark screen.
      renderActivityIndicator={() => <></>}
      onLoadProgress={setProgress}
      onLoadComplete={() => {
        setLoaded(true);
        onLoad();
      }}
      onError={onError}
      style={style}
    />
  );
}
