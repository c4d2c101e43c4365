import { Image } from 'expo-image';
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

import { Button } from '../Button';
import { TextView } from '../TextView';
import { palette } from '../theme/palette';
import { ScreenModal } from './ScreenModal';

interface AlertModalProps {
  alertModalText?: string;
  headerImage?: boolean;
  cancelText: string;
  confirmText: string;
  cancelAction: () => void;
  confirmAction: () => void;
  /** What the back button does instead of `cancelAction`. */
  onBack?: () => void;
  children?: ReactNode;
}

/** A confirmation dialog above the whole app. Its parent unmounts it after a tap on a button. */
export function AlertModal(props: AlertModalProps) {
  const [isShown, setShown] = useState(true);
  const backdropOpacity = useSharedValue(0);
  const cardScale = useSharedValue(0);
  const backdropStyle = useAnimatedStyle(() => ({ opacity: backdropOpacity.value }));
  const cardStyle = useAnimatedStyle(() => ({ transform: [{ scale: cardScale.value }] }));

  useEffect(() => {
    const target = isShown ? 1 : 0;
    backdropOpacity.set(withTiming(target, { duration: 600 }));
    cardScale.set(withDelay(100, withTiming(target, { duration: 200 })));
  }, [isShown, backdropOpacity, cardScale]);

  const closeAfter = (action: () => void) => () => {
    // Two fingers can tap both buttons.
    if (!isShown) return;
    action();
    setShown(false);
  };

  return (
    <ScreenModal onBack={props.onBack ?? props.cancelAction}>
      <Animated.View
        aria-modal
        style={[styles.veil, { pointerEvents: isShown ? 'auto' : 'none' }, backdropStyle]}
      >
        <Animated.View style={[styles.card, cardStyle]}>
          {props.headerImage && (
            <Image source={require('../../imagesv2/ui/warning.svg')} style={styles.warning} />
          )}
          <View style={styles.body}>
            {!!props.alertModalText && (
              <TextView small opacity={0.8} align="center" mt={20} mb={30}>
                {props.alertModalText}
              </TextView>
            )}
            {props.children}
          </View>
          <View style={styles.buttons}>
            <Button
              quaternary
              sm
              width="40%"
              style={[styles.button, { backgroundColor: palette.lightforeground }]}
              label={props.cancelText}
              textTransform="uppercase"
              onPress={closeAfter(props.cancelAction)}
            />
            <Button
              primary
              sm
              width="40%"
              style={styles.button}
              label={props.confirmText}
              textTransform="uppercase"
              onPress={closeAfter(props.confirmAction)}
            />
          </View>
        </Animated.View>
      </Animated.View>
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  card: { width: '90%' },
  warning: {
    position: 'absolute',
    top: -70,
    zIndex: 1,
    width: 125,
    height: 125,
    alignSelf: 'center',
  },
  body: {
    width: '100%',
    padding: 8,
    // Room for the buttons, which overlap the lower edge.
    paddingBottom: 28,
    borderWidth: 1,
    borderColor: palette.hairline,
    borderRadius: 4,
    backgroundColor: palette.darkforeground,
  },
  buttons: { marginTop: -20, flexDirection: 'row', justifyContent: 'center' },
  // The longest label fits on the smallest phones.
  button: { marginHorizontal: 5, paddingHorizontal: 4, borderRadius: 4 },
});
