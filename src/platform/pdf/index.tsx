import PdfView from 'react-native-pdf';
import type { PdfProps } from './types';

export const Pdf = ({ url, onLoad, onError, style }: PdfProps) => (
  <PdfView
    // From its cache, one that came broken would come broken for ever.
    source={{ uri: url, cache: false }}
    // By default, the library accepts every certificate.
    trustAllCerts={false}
    // It would count up in black on the dark screen.
    renderActivityIndicator={() => <></>}
    onLoadComplete={onLoad}
    onError={onError}
    style={style}
  />
);
