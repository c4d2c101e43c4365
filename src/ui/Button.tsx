import { useRef, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { failureToast, hideToast, successToast } from '../api/toast';
import type { ToastContent } from '../core/records/toast';
import { store } from '../core/store';
import { buttonStyle, type ButtonVariant } from './buttonStyle';
import { lazyComponent } from './lazyComponent';
import { loaderAnimation, tertiaryLoaderAnimation } from './loaderAnimations';
import { LottieLoader } from './LottieLoader';
import { TextView, type TextViewProps } from './TextView';

interface ButtonProps extends ButtonVariant, Pick<TextViewProps, 'fontSize' | 'textTransform'> {
  /** What it says. A picture or another writing goes into it as children. */
  label?: string;
  onPress?: () => void;
  disabled?: boolean;
  /** A disabled button answers a press with an error toast. */
  disabledWithFeedBack?: boolean;
  disabledToastTitle?: string;
  disabledToastBody?: string;
  /** An animation in place of the label. Presses still call `onPress`. */
  loading?: boolean;
  /** Drops further presses for a moment after each one. Read once, when the button is created. */
  enablethrottle?: boolean;
  /** A light that sweeps over the button to draw the eye, and how far it goes. */
  shimmerAnimation?: boolean;
  shimmerValue?: number;
  /** For buttons whose label is a picture. */
  accessibilityLabel?: string;
  testID?: string;
  children?: ReactNode;
}

const THROTTLE_INTERVAL = 1200;

const LightSweep = lazyComponent(() => import('./LightSweep').then((file) => file.LightSweep));

/** Raises the app's toast: an error for the kind "Error", else a success. */
export function buttonToast(message: { title: string; description: string }, kind?: string): void {
  const toast = kind === 'Error' ? failureToast : successToast;
  store.dispatch(toast(message.title, message.description));
}

function getShownFailure(): ToastContent | undefined {
  const { showErrorMessage, errorMessage } = store.getState().commonReducer;
  const { type, isSuccess } = errorMessage;
  return showErrorMessage && !type && !isSuccess ? errorMessage : undefined;
}

/** Takes away how the last try ended when the same button is pressed again: the next one may end alike. */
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
 * Lets the first call through at once and drops those that follow too soon. Who was only told what is
 * missing, and has seen to it, need not wait.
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

  const press = () => {
    // While a try is under way there is no new one.
    if (!loading) hideOwnFailure();
    if (!disabled) return props.onPress?.();
    const { disabledToastTitle: title = '', disabledToastBody: description = '' } = props;
    buttonToast({ title, description }, 'Error');
  };

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={props.accessibilityLabel}
      aria-busy={loading}
      testID={props.testID}
      disabled={isUnpressable}
      hitSlop={props.sm ? 2 : undefined}
      onPress={() => throttle(press)}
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
