import { Text } from 'react-native';
import type { PdfProps } from '../../src/platform/pdf/types';

/** A press stands for a document that does not come. */
export const Pdf = ({ url, onError, style }: PdfProps) => (
  <Text accessibilityLabel={url} onPress={onError} style={style} />
);
