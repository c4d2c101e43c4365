import { useRef, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { failureToast, hideToast, successToast } from '../api/toast';
import type { ToastContent } from '../core/records/toast';
import { store } from '../core/store';
import { loaderAnimation, tertiaryLoaderAnimation } from './animations/loaderAnimations';
import { LottieLoader } from './animations/LottieLoader';
import { useAfterRender } from './hooks/useAfterRender';
import { lazyComponent } from './layout/lazyComponent';
import { TextView, type TextViewProps } from './TextView';
import { buttonStyle, type ButtonVariant } from './theme/buttonStyle';

interface ButtonProps extends ButtonVariant, Pick<TextViewProps, 'fontSize' | 'textTransform'> {
  label?: string;
  onPress?: () => void;
  disabled?: boolean;
  /** A tap on the disabled button shows an error toast. */
  disabledWithFeedBack?: boolean;
  disabledToastTitle?: string;
  disabledToastBody?: string;
  /** Shows an animation instead of the label. Taps still call `onPress`. */
  loading?: boolean;
  /** Ignores taps for a moment after each one. Read once, when the button is mounted. */
  enablethrottle?: boolean;
  /** A light that sweeps over the button to attract attention, and its distance in points. */
  shimmerAnimation?: boolean;
  shimmerValue?: number;
  /** Required if the button loads and has no `label`. */
  accessibilityLabel?: string;
  testID?: string;
  children?: ReactNode;
}

const THROTTLE_INTERVAL = 1200;

const LightSweep = lazyComponent(() =>
  import('./animations/LightSweep').then((file) => file.LightSweep),
);

/** Shows an error toast for the kind "Error", otherwise a success toast. */
export function buttonToast(message: { title: string; description: string }, kind?: string): void {
  const toast = kind === 'Error' ? failureToast : successToast;
  store.dispatch(toast(message.title, message.description));
}

function getShownFailure(): ToastContent | undefined {
  const { showErrorMessage, errorMessage } = store.getState().commonReducer;
  const { type, isSuccess } = errorMessage;
  return showErrorMessage && !type && !isSuccess ? errorMessage : undefined;
}

/**
 * Returns a function that hides the error toast of this button's last attempt. Otherwise the user
 * would not notice that the next attempt fails in the same way.
 */
function useHideOwnFailure(): () => void {
  const last = useRef<{ before?: ToastContent }>(undefined);
  return () => {
    const failure = getShownFailure();
    const isOwn = failure && last.current && last.current.before !== failure;
    if (isOwn) store.dispatch(hideToast);
    last.current = { before: isOwn ? undefined : failure };
  };
}

/**
 * Runs the first call immediately and ignores calls that follow too soon. A button that was
 * disabled at the last tap and is enabled now doesn't have to wait.
 */
function useThrottle(isOn: boolean, disabled: boolean): (action: () => void) => void {
  const [isThrottled] = useState(isOn);
  const last = useRef({ at: -Infinity, disabled });

  return (action) => {
    const at = performance.now();
    const isNowEnabled = last.current.disabled && !disabled;
    if (isThrottled && !isNowEnabled && at - last.current.at < THROTTLE_INTERVAL) return;
    last.current = { at, disabled };
    action();
  };
}

export function Button(props: ButtonProps) {
  const { disabled = false, disabledWithFeedBack = false, loading = false } = props;
  const throttle = useThrottle(props.enablethrottle ?? false, disabled);
  const hideOwnFailure = useHideOwnFailure();
  const isUnpressable = disabled && !disabledWithFeedBack;
  const style = buttonStyle(props, isUnpressable);
  const isLight = !!props.tertiary || !!props.secondary;

  const runAction = () => {
    if (isUnpressable) return;
    // While loading, a tap starts no new attempt.
    if (!loading) hideOwnFailure();
    if (!disabled) return props.onPress?.();
    const { disabledToastTitle: title = '', disabledToastBody: description = '' } = props;
    buttonToast({ title, description }, 'Error');
  };
  const press = useAfterRender(() => throttle(runAction));

  return (
    <Pressable
      accessibilityRole="button"
      // Without it, Android reads "busy" instead of the text, even after loading.
      accessibilityLabel={props.accessibilityLabel ?? props.label}
      aria-busy={loading}
      testID={props.testID}
      disabled={isUnpressable}
      hitSlop={props.sm ? 2 : undefined}
      onPress={press}
      style={[styles.centred, style, disabled && disabledWithFeedBack && styles.dimmed]}
    >
      <View style={[styles.label, loading && styles.hidden]}>
        {props.label !== undefined && (
          <TextView
            btnDark={isLight}
            btnLight={!isLight}
            fontSize={props.fontSize ?? (props.sm ? 14 : undefined)}
            textTransform={props.textTransform}
          >
            {props.label}
          </TextView>
        )}
        {props.children}
      </View>
      {loading && (
        <View style={styles.loading}>
          <View style={styles.balls}>
            <LottieLoader
              source={props.tertiary ? tertiaryLoaderAnimation : loaderAnimation}
              loop
            />
          </View>
        </View>
      )}
      {props.shimmerAnimation && (
        <LightSweep key={String(disabled)} distance={props.shimmerValue} parentStyle={style} />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  dimmed: { opacity: 0.4 },
  centred: { justifyContent: 'center' },
  label: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  hidden: { opacity: 0 },
  loading: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  balls: { width: 100, height: 50 },
});
