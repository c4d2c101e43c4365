import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { Button } from './Button';
import { palette } from './palette';
import { ScreenModal } from './ScreenModal';
import { TextView } from './TextView';
import { useInsets } from './useInsets';

interface OkayModalProps {
  visible: boolean;
  /** The owner takes it away a moment later, while it slides out. */
  cancelAction: () => void;
  /** Above the title. */
  picture?: ReactNode;
  title: string;
  children?: ReactNode;
}

const below = { transform: [{ translateY: palette.screenHeight }] };
const motion = (end: 'from' | 'to', style: object) =>
  ({
    animationName: { [end]: style },
    animationDuration: 600,
    animationTimingFunction: 'ease-out',
    animationFillMode: 'forwards',
  }) as const;

const comes = { veil: motion('from', { opacity: 0 }), card: motion('from', below) };
const goes = { veil: motion('to', { opacity: 0 }), card: motion('to', below) };

/** Rules to read, in a card that slides up over a veil. */
export const OkayModal = ({ visible, ...rest }: OkayModalProps) => visible && <Card {...rest} />;

function Card({ cancelAction, picture, title, children }: Omit<OkayModalProps, 'visible'>) {
  const [isLeaving, setLeaving] = useState(false);
  const isStill = useReducedMotion();
  const { top, bottom } = useInsets();
  const moves = isStill ? undefined : isLeaving ? goes : comes;
  const leave = () => {
    if (isLeaving) return;
    setLeaving(true);
    cancelAction();
  };

  return (
    <ScreenModal onBack={cancelAction}>
      <Animated.View
        style={[styles.veil, { paddingTop: 8 + top, paddingBottom: 28 + bottom }, moves?.veil]}
      >
        <Animated.View aria-modal style={[styles.card, moves?.card]}>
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
            onPress={leave}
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
  // The last lines end above the button.
  text: { gap: 20, paddingBottom: 36 },
  button: { marginTop: 0, marginBottom: -20 },
});
