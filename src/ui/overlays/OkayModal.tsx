import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { Button } from '../Button';
import { useInsets } from '../hooks/useInsets';
import { TextView } from '../TextView';
import { palette } from '../theme/palette';
import { ScreenModal } from './ScreenModal';

interface OkayModalProps {
  visible: boolean;
  /** The parent unmounts the modal after its closing animation. */
  cancelAction: () => void;
  picture?: ReactNode;
  title: string;
  children?: ReactNode;
}

const offscreen = { transform: [{ translateY: palette.screenHeight }] };
const createAnimation = (end: 'from' | 'to', style: object) =>
  ({
    animationName: { [end]: style },
    animationDuration: 600,
    animationTimingFunction: 'ease-out',
    animationFillMode: 'forwards',
  }) as const;

const opening = {
  veil: createAnimation('from', { opacity: 0 }),
  card: createAnimation('from', offscreen),
};
const closing = {
  veil: createAnimation('to', { opacity: 0 }),
  card: createAnimation('to', offscreen),
};

export const OkayModal = ({ visible, ...rest }: OkayModalProps) => visible && <Card {...rest} />;

function Card({ cancelAction, picture, title, children }: Omit<OkayModalProps, 'visible'>) {
  const [isClosing, setClosing] = useState(false);
  const isReducedMotion = useReducedMotion();
  const { top, bottom } = useInsets();
  const animation = isReducedMotion ? undefined : isClosing ? closing : opening;
  const close = () => {
    if (isClosing) return;
    setClosing(true);
    cancelAction();
  };

  return (
    <ScreenModal onBack={cancelAction}>
      <Animated.View
        style={[styles.veil, { paddingTop: 8 + top, paddingBottom: 28 + bottom }, animation?.veil]}
      >
        <Animated.View aria-modal style={[styles.card, animation?.card]}>
          {picture}
          <TextView h3 align="center" accessibilityRole="header" mb={12}>
            {title}
          </TextView>
          <ScrollView contentContainerStyle={styles.text} style={styles.page}>
            {children}
          </ScrollView>
          <Button
            primary
            width={200}
            style={styles.button}
            label="okay"
            textTransform="uppercase"
            onPress={close}
          />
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
  card: {
    flexShrink: 1,
    width: '90%',
    paddingTop: 16,
    paddingHorizontal: 16,
    alignItems: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 4,
    borderColor: palette.emptyState,
    backgroundColor: palette.darkforeground,
  },
  page: { maxHeight: palette.windowHeight - 300, flexGrow: 0 },
  // Keeps the last lines above the button.
  text: { gap: 20, paddingBottom: 36 },
  button: { marginTop: 0, marginBottom: -20 },
});
