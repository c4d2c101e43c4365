import { Text } from 'react-native';
import type { PdfProps } from '../../src/platform/pdf/types';

/** A press stands for a document that does not come, a long one for one that is there. */
export const Pdf = ({ url, onLoad, onError, style }: PdfProps) => (
  <Text accessibilityLabel={url} onPress={onError} onLongPress={onLoad} style={style} />
);
