import { Text } from 'react-native';
import type { PdfProps } from '../../src/platform/pdf/types';

/** Pressing it simulates a loading error, a long press a loaded document. */
export const Pdf = ({ url, onLoad, onError, style }: PdfProps) => (
  <Text accessibilityLabel={url} onPress={onError} onLongPress={onLoad} style={style} />
);
