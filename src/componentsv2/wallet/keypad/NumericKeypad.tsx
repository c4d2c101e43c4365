import { StyleSheet } from 'react-native';

import { formatIndianCurrency } from '../../../core/currency';
import { KeyGrid, type Key } from './KeyGrid';
import { nextText } from './nextText';

interface NumericKeypadProps {
  textInput: string;
  /** Gets the whole new text, of any length. */
  setTextInput: (text: string) => void;
  /** Where the caret stands after a key. */
  setCursorSelection?: (selection: { start: number; end: number }) => void;
  /** The caret moves in the text as an amount with its grouping. */
  formatToCurrency?: boolean;
  /** An amount does not begin with a zero. */
  ignoreLeadingZeroes?: boolean;
  hideDoubleZeros?: boolean;
}

/** White, for withdrawals and codes. The text belongs to the caller, who may refuse the new one. */
export function NumericKeypad(props: NumericKeypadProps) {
  const press = (key: Key) => {
    const text = nextText(props.textInput, key, props.ignoreLeadingZeroes);
    if (text === undefined) return;
    props.setTextInput(text);
    const end = (props.formatToCurrency ? formatIndianCurrency(text) : text).length;
    props.setCursorSelection?.({ start: end, end });
  };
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
  // In half a screen all keys are still there.
  pad: { height: 250, flexShrink: 1, backgroundColor: 'white' },
});
