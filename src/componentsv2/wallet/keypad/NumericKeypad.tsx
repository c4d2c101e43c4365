import { StyleSheet } from 'react-native';

import { formatIndianCurrency } from '../../../core/format/currency';
import { useAfterRender } from '../../../ui/hooks/useAfterRender';
import { applyKey } from './applyKey';
import { KeyGrid, type Key } from './KeyGrid';

interface NumericKeypadProps {
  textInput: string;
  /** Called with the whole new text. The caller may ignore it, for example if it is too long. */
  setTextInput: (text: string) => void;
  /** Called with the cursor position after a key. */
  setCursorSelection?: (selection: { start: number; end: number }) => void;
  /** The cursor position includes the commas of a formatted amount. */
  formatToCurrency?: boolean;
  ignoreLeadingZeroes?: boolean;
  hideDoubleZeros?: boolean;
}

export function NumericKeypad(props: NumericKeypadProps) {
  const press = useAfterRender((key: Key) => {
    const text = applyKey(props.textInput, key, props.ignoreLeadingZeroes);
    if (text === undefined) return;
    props.setTextInput(text);
    const end = (props.formatToCurrency ? formatIndianCurrency(text) : text).length;
    props.setCursorSelection?.({ start: end, end });
  });
  return (
    <KeyGrid
      onPress={press}
      color="black"
      hideDoubleZeros={props.hideDoubleZeros}
      style={styles.pad}
    />
  );
}

const styles = StyleSheet.create({
  // Shrinks in split-screen mode, so that all keys stay visible.
  pad: { height: 250, flexShrink: 1, backgroundColor: 'white' },
});
