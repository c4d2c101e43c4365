import { View } from 'react-native';
import type { PdfProps } from '../../src/platform/pdf/types';

export const Pdf = ({ url, style }: PdfProps) => (
  <View testID="pdf" accessibilityLabel={url} style={style} />
);
