/*
 * Lets the user remove a rival in two steps: the button opens a menu, and its only item leads to a
 * question that must be confirmed. `shown` holds the current step, and `remove` from the parent
 * does the work. The button shows a spinner as long as that is pending.
 */
import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import { useInsets } from '../../../ui/hooks/useInsets';
import { usePending } from '../../../ui/hooks/usePending';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { AlertModal } from '../../../ui/overlays/AlertModal';
import { ScreenModal } from '../../../ui/overlays/ScreenModal';
import { TextView } from '../../../ui/TextView';
import { icons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';

/** In ms. */
const CLOSE_ANIMATION_DURATION = 300;

export function RivalMenu({ remove }: { remove: () => Promise<void> }) {
  // One state for both overlays, so the question replaces the menu and they are never open
  // together. Undefined means that both are closed.
  const [shown, show] = useState<'menu' | 'question'>();
  // While this is pending, a tap on the button does nothing, so the menu can't be opened again
  // during the removal.
  const [isRemoving, start] = usePending(remove);
  const { top } = useInsets();
  // Only for the question, which stays mounted until its closing animation is over. The menu is
  // closed at once with `show(undefined)`.
  const close = () => setTimeout(() => show(undefined), CLOSE_ANIMATION_DURATION);

  return (
    <>
      <IconButton
        accessibilityLabel="More"
        width={50}
        height={50}
        onPress={() => !isRemoving && show('menu')}
      >
        {isRemoving ? (
          <ActivityIndicator color="#fff" />
        ) : (
          <Icon name={icons.more} width={24} height={24} />
        )}
      </IconButton>
      {shown === 'menu' && (
        <ScreenModal onBack={() => show(undefined)}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Dismiss"
            onPress={() => show(undefined)}
            style={StyleSheet.absoluteFill}
          />
          <View style={[styles.menu, { top: top + 44 }]}>
            <Pressable
              accessibilityRole="menuitem"
              onPress={() => show('question')}
              style={({ pressed }) => [styles.item, pressed && styles.pressed]}
            >
              <TextView small>Remove Rival</TextView>
            </Pressable>
          </View>
        </ScreenModal>
      )}
      {shown === 'question' && (
        <AlertModal
          alertModalText="Are you sure you want to remove the rival?"
          cancelText="CANCEL"
          confirmText="YES"
          cancelAction={close}
          confirmAction={() => {
            // This only sets the timer, so the removal starts right away, while the question is
            // still closing.
            close();
            start();
          }}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    right: 12,
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: palette.emptyState,
  },
  item: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 20 },
  pressed: { backgroundColor: palette.primary },
});
