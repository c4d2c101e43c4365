import PdfView from 'react-native-pdf';
import type { PdfProps } from './types';

export const Pdf = ({ url, style }: PdfProps) => (
  // By default, the library accepts every certificate.
  <PdfView source={{ uri: url, cache: true }} trustAllCerts={false} style={style} />
);
