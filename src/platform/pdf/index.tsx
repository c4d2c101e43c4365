import { useEffect, useEffectEvent, useState } from 'react';
import PdfView from 'react-native-pdf';
import { REQUEST_TIMEOUT } from '../fetchWithTimeout';
import type { PdfProps } from './types';

/** Adds a timeout, since the library waits forever for a document that stops loading. */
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
      // The cache would keep an incomplete file forever.
      source={{ uri: url, cache: false }}
      // By default, the library accepts every certificate.
      trustAllCerts={false}
      // Hides the library's progress text, which is black on the dark screen.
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
