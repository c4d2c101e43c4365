import { use, useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import {
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';

import { keyboardTypeMapping } from '../../core/constants';
import { toPlainText } from '../../core/validation/copiedText';
import { useAfterRender } from '../hooks/useAfterRender';
import { useAutoFocus } from '../hooks/useAutoFocus';
import { blockParentDrag } from '../layout/responders';
import { TextView } from '../TextView';
import { regular } from '../theme/fonts';
import { FieldError } from './FieldError';
import { FloatingLabel } from './FloatingLabel';
import { InputAdornment, isAdorned } from './InputAdornment';
import {
  breaksRules,
  cleanText,
  type InputRules,
  isCode,
  isRefused,
  needsPlainText,
} from './inputRules';
import { KeepFieldVisibleContext } from './KeepFieldVisibleContext';
import { restoreCaret } from './restoreCaret';

type ChangeHandler = (text: string, name: string, isError: boolean) => void;

type NativeInputProps = Omit<
  TextInputProps,
  | 'onBlur'
  | 'onChange'
  | 'onChangeText'
  | 'onFocus'
  | 'onSubmitEditing'
  | 'value'
  | 'style'
  | 'multiline'
  | 'editable'
>;

interface InputBoxProps extends NativeInputProps, InputRules {
  /** Passed to every callback, so that one handler can serve several fields. */
  name?: string;
  label?: string;
  /** Makes the field controlled. */
  value?: string;
  onChange?: ChangeHandler;
  onBlur?: ChangeHandler;
  onFocused?: () => void;
  /** Called by the return key. */
  onSubmitEditing?: () => void;
  /** The field only reports errors. Its screen decides when to show them. */
  showValidationError?: boolean;
  validationError?: string;
  /** Shown instead of `validationError` while the text is blank. */
  emptyError?: string;
  disabled?: boolean;
  /** Replaces the outer style, including `mb`. */
  style?: StyleProp<ViewStyle>;
  mb?: number;
  inputRef?: Ref<TextInput>;
  showMultiLine?: boolean;
  ifscMessage?: string;
  /** For types `team_name`, `ifsc` and `search`: shows a spinner during a request. */
  apiCheck?: boolean;
  /** Each of these four shows the tick. */
  teamNameCheck?: boolean;
  referral?: boolean;
  suggestionClick?: boolean;
  searchSuccess?: boolean;
  showSearchIcon?: boolean;
  /** For type `promo`: shows a cross that calls `clearCallback`. */
  showClearButton?: boolean;
  clearCallback?: () => void;
  /** For types `clear` and `paste`. */
  callback?: (action: 'clear' | 'paste') => void;
}

export function InputBox({
  type = 'text',
  min,
  max,
  isNumber,
  dontAllowSpace,
  validationType,
  isOTP,
  name = '',
  label,
  value,
  defaultValue = '',
  onChange,
  onBlur,
  onFocused,
  showValidationError,
  validationError,
  emptyError = validationError,
  disabled,
  style,
  mb = 0,
  inputRef,
  showMultiLine = false,
  ifscMessage,
  apiCheck,
  teamNameCheck,
  referral,
  suggestionClick,
  searchSuccess,
  showSearchIcon,
  showClearButton,
  clearCallback,
  callback,
  autoFocus = false,
  maxLength,
  keyboardType = keyboardTypeMapping[type],
  onSubmitEditing,
  ...inputProps
}: InputBoxProps) {
  const [text, setText] = useState(value ?? defaultValue);
  const [isRaised, setRaised] = useState(!!text);
  const [isFocused, setFocused] = useState(false);
  const [isHidden, setHidden] = useState(true);
  if (value !== undefined && value !== text) setText(value);
  if (text && !isRaised) setRaised(true);

  const field = useRef<TextInput>(null);
  const container = useRef<View>(null);
  const keepVisible = use(KeepFieldVisibleContext);
  useImperativeHandle(inputRef, () => field.current!, []);
  const takesFocus = useAutoFocus(autoFocus, () => field.current?.focus());

  // If `onChange` moves the focus to the next field, this one blurs before it has re-rendered with
  // the new text.
  const unrenderedText = useRef<string>(undefined);
  useEffect(() => {
    unrenderedText.current = undefined;
  });

  const notify = (next: string, handler?: ChangeHandler) => {
    if (isRefused(next, type)) return;
    const rules = { type, min, max, isNumber, dontAllowSpace, validationType, isOTP };
    handler?.(next, name, breaksRules(next, rules));
  };

  const pressAdornment = () => {
    if (type === 'password') setHidden(!isHidden);
    else if (type === 'promo') clearCallback?.();
    else if (type === 'clear' || type === 'paste') callback?.(type);
  };

  const submit = useAfterRender(() => onSubmitEditing?.());

  const hasAdornment = showSearchIcon || isAdorned(type);
  const error = text.trim() ? validationError : emptyError;

  return (
    <View ref={container} collapsable={false} style={style ?? { width: '100%', marginBottom: mb }}>
      <View
        {...blockParentDrag}
        style={[styles.box, hasAdornment && styles.adorned, isFocused && styles.focused]}
      >
        <View style={styles.field}>
          <TextInput
            accessibilityLabel={label}
            autoCapitalize="none"
            autoCorrect={false}
            keyboardType={keyboardType}
            returnKeyType="done"
            {...inputProps}
            ref={field}
            autoFocus={takesFocus}
            // `cleanText` limits the length of codes.
            maxLength={isCode(type) ? undefined : maxLength}
            allowFontScaling={false}
            editable={!disabled}
            secureTextEntry={type === 'bank' || (type === 'password' && isHidden)}
            multiline={showMultiLine}
            // The return key ends editing in multi-line fields, too.
            blurOnSubmit
            onSubmitEditing={submit}
            value={text}
            onChangeText={(typed) => {
              // Names and messages have the default keyboard, and keep all characters.
              const plainText = keyboardType || needsPlainText(type) ? toPlainText(typed) : typed;
              const next = cleanText(plainText, text, type, maxLength);
              unrenderedText.current = next;
              setText(next);
              // A space or a key in a full field changes nothing.
              if (next !== text || next === typed) notify(next, onChange);
              restoreCaret(field.current, typed);
            }}
            onFocus={() => {
              setRaised(true);
              setFocused(true);
              keepVisible(container.current);
              onFocused?.();
            }}
            onBlur={() => {
              setFocused(false);
              keepVisible(null);
              notify(unrenderedText.current ?? text, onBlur);
            }}
            style={[styles.input, webStyle]}
          />
          {!!label && <FloatingLabel text={label} isRaised={isRaised} />}
        </View>
        {hasAdornment && (
          <InputAdornment
            type={type}
            isHidden={isHidden}
            isChecking={apiCheck}
            isAccepted={teamNameCheck || referral || suggestionClick || searchSuccess}
            showSearchIcon={showSearchIcon}
            canClear={showClearButton}
            onPress={pressAdornment}
          />
        )}
      </View>
      <FieldError text={showValidationError && error} />
      {!!ifscMessage && (
        <TextView extraSmall mt={4}>
          {ifscMessage}
        </TextView>
      )}
    </View>
  );
}

/**
 * In browsers, a field needs these to shrink and grow with its text, and to hide the browser's own
 * focus outline.
 */
const webStyle: object = { minWidth: 0, fieldSizing: 'content', outlineStyle: 'none' };

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    paddingRight: 18,
    borderRadius: 6,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  adorned: { paddingRight: 8 },
  focused: { outlineWidth: 1.5, outlineStyle: 'solid', outlineColor: 'rgba(255, 255, 255, 0.8)' },
  field: { flex: 1, flexDirection: 'row' },
  input: {
    flex: 1,
    minHeight: 47,
    maxHeight: 199,
    // Borders instead of padding: long text would scroll through padding, behind the label.
    borderColor: 'transparent',
    borderTopWidth: 15,
    borderBottomWidth: 4,
    paddingLeft: 20,
    paddingVertical: 4,
    fontFamily: regular,
    fontSize: 16,
    color: '#fff',
  },
});
