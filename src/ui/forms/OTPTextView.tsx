import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { toPlainText } from '../../core/validation/copiedText';
import type { Navigation } from '../../shell/NavigationService';
import { useAutoFocus } from '../hooks/useAutoFocus';
import { regular } from '../theme/fonts';
import {
  codeIn,
  emptyCells,
  enterText,
  eraseDigit,
  isFull,
  toCells,
  type Cells,
} from './codeCells';
import { startSmsReader } from './smsReader';

const LAST_CELL = emptyCells.length - 1;
/** In ms. A bouncing key is faster, and no code is refused that quickly. */
const KEY_BOUNCE = 500;

interface OTPTextViewProps {
  handleTextChange?: (code: string) => void;
  /** Called without a code if it came by SMS. `handleTextChange` has already received it then. */
  verifyOTPClick: (code?: string) => void;
  /** With it, the SMS reader stops when the screen loses the focus. */
  navigation?: Pick<Navigation, 'addListener'>;
  textInputStyle?: StyleProp<TextStyle>;
  offTintColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Four cells for an OTP, which are filled automatically when its SMS arrives. */
export function OTPTextView({
  handleTextChange,
  verifyOTPClick,
  navigation,
  textInputStyle,
  offTintColor = '#DCDCDC',
  containerStyle,
}: OTPTextViewProps) {
  const [cellStyle] = useState(() => [styles.cell, { borderColor: offTintColor }, textInputStyle]);
  const [shown, setShown] = useState(emptyCells);
  // The user may type faster than the cells re-render.
  const cells = useRef(shown);
  const inputs = useRef<(TextInput | null)[]>([]);

  const takesFocus = useAutoFocus(true, () => inputs.current[0]?.focus());

  // The cell that is about to get the focus. A quick digit may still arrive in the previous cell.
  const focusTarget = useRef<number>(undefined);
  // Prevents a second check of the same code: the SMS may arrive after the user has typed it, and a
  // key may bounce.
  const verified = useRef('');
  const verifiedAt = useRef(0);

  const updateCells = (next: Cells) => {
    cells.current = next;
    setShown(next);
    handleTextChange?.(next.join(''));
  };
  const focusCell = (index: number) => {
    focusTarget.current = index;
    inputs.current[index]?.focus();
  };
  const verify = (code?: string) => {
    const enteredCode = cells.current.join('');
    if (enteredCode === verified.current) return;
    verified.current = enteredCode;
    verifiedAt.current = Date.now();
    verifyOTPClick(code);
  };

  /**
   * True if the user types another digit after a refused code. It starts a new code, since the
   * refused one with another last digit would waste an attempt.
   */
  const isNewCode = (index: number, text: string) =>
    index === LAST_CELL &&
    focusTarget.current === LAST_CELL &&
    /^\d{2}$/.test(text) &&
    cells.current.join('') === verified.current &&
    Date.now() - verifiedAt.current > KEY_BOUNCE;

  const enter = (index: number, text: string) => {
    const wasFull = isFull(cells.current);
    const step = isNewCode(index, text)
      ? enterText(emptyCells, 0, text.replace(cells.current[LAST_CELL] ?? '', ''))
      : enterText(cells.current, index, text, focusTarget.current);
    if (!step) return;
    updateCells(step.cells);
    // When the user replaces a complete code, it is checked after the last digit.
    const isLastCellFilled = step.next > LAST_CELL;
    if (!isLastCellFilled) verified.current = '';
    if ((isLastCellFilled || !wasFull) && isFull(step.cells)) verify(step.cells.join(''));
    focusCell(Math.min(step.next, LAST_CELL));
  };

  const erase = (index: number) => {
    const step = eraseDigit(cells.current, index);
    verified.current = '';
    focusCell(step.next);
    updateCells(step.cells);
  };

  const handleSms = useEffectEvent((message: string) => {
    const code = codeIn(message);
    if (!code) return;
    updateCells(toCells(code));
    focusCell(LAST_CELL);
    verify();
  });
  const subscribeToBlur = useEffectEvent((leave: () => void) =>
    navigation?.addListener('willBlur', leave),
  );

  useEffect(() => {
    const stopReader = startSmsReader((message) => handleSms(message));
    const subscription = subscribeToBlur(() => stop());
    const stop = () => {
      stopReader();
      subscription?.remove();
    };
    return stop;
  }, []);

  return (
    <View style={[styles.row, containerStyle]}>
      {shown.map((digit, index) => (
        <TextInput
          key={index}
          ref={(input) => {
            inputs.current[index] = input;
          }}
          accessibilityLabel={`Digit ${index + 1} of ${shown.length}`}
          allowFontScaling={false}
          autoComplete={index === 0 ? 'one-time-code' : 'off'}
          autoFocus={takesFocus && index === 0}
          keyboardType="numeric"
          value={digit}
          onFocus={() => {
            focusTarget.current = undefined;
          }}
          onChangeText={(text) => enter(index, toPlainText(text))}
          onKeyPress={({ nativeEvent }) => {
            if (nativeEvent.key === 'Backspace') erase(index);
          }}
          style={cellStyle}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', gap: 10 },
  cell: {
    width: 30,
    height: 30,
    padding: 0,
    borderWidth: 2,
    fontFamily: regular,
    fontSize: 16,
    textAlign: 'center',
    color: '#fff',
  },
});
