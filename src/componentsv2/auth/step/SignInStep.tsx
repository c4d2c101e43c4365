import { Image, type ImageProps } from 'expo-image';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { endSession } from '../../../api/http/client';
import { isBright } from '../../../core/isBright';
import { type FocusChange, FocusEvents, useIsFocused } from '../../../shell/NavigationService';
import { useBackButton } from '../../../ui/hooks/useBackButton';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { Container } from '../../../ui/layout/Container';
import { Header, Right } from '../../../ui/layout/Header';
import { KeyboardAware } from '../../../ui/layout/KeyboardAware';
import { ScreenToast } from '../../../ui/overlays/ScreenToast';
import { TextView } from '../../../ui/TextView';
import { icons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { useDismissOwnToasts } from './useDismissOwnToasts';

interface SignInStepProps {
  color: string;
  /** Shown 150 wide and 110 high. */
  picture?: ImageProps['source'];
  /** Shows the picture in a circle. */
  isPhoto?: boolean;
  /** Replaces the picture. */
  top?: ReactNode;
  title: string;
  subtitle?: string;
  /** The text that the user types. A change hides the last error message. */
  input?: string;
  /** Shows the logout icon. */
  onLogout?: () => void;
  disablesBackButton?: boolean;
  showsToastsWhenCovered?: boolean;
  maintenanceStatus?: boolean;
  retry?: () => void;
  /** The main button. It stays visible above the keyboard. */
  action?: ReactNode;
  /** Scrolls to the end, so that the button does not hide the last elements. */
  scrollsToEnd?: boolean;
  /** Shown below the button, or at the end of the page on small screens. */
  extras?: ReactNode;
  children?: ReactNode;
}

/**
 * Above an open keyboard, the picture shrinks. On small phones, it disappears together with the
 * subtitle.
 */
const getPictureScale = (height: number) => (height >= 530 ? 1 : height >= 400 ? 0.5 : 0);

/** After "back", a late response must not sign the user in. */
function cancelRequestsOnBack({ action }: FocusChange): void {
  if (action === 'back') endSession();
}

/** The layout of all steps of the sign-up and sign-in. */
export function SignInStep({
  color,
  picture,
  isPhoto = false,
  top,
  title,
  subtitle,
  input,
  onLogout,
  disablesBackButton = false,
  showsToastsWhenCovered,
  maintenanceStatus,
  retry,
  action,
  scrollsToEnd,
  extras,
  children,
}: SignInStepProps) {
  const [scale, setScale] = useState(() => getPictureScale(palette.windowHeight));
  const isCompact = scale < 1;
  const isFocused = useIsFocused();
  useDismissOwnToasts(isFocused, input);
  useBackButton(() => disablesBackButton);

  return (
    <Container bgColor={color} maintenanceStatus={maintenanceStatus} retry={retry}>
      <Animated.View style={[styles.full, !onLogout && styles.headless, fadeIn]}>
        {onLogout && (
          <Header bgColor="transparent" style={styles.header}>
            <Right>
              <IconButton width={50} height={50} accessibilityLabel="Log out" onPress={onLogout}>
                <Icon name={icons.logoutIcon} width={24} height={24} />
              </IconButton>
            </Right>
          </Header>
        )}
        <KeyboardAware
          scrollsToEnd={scrollsToEnd}
          footer={
            <View style={[styles.action, isCompact && styles.lowAction]}>
              {action}
              {!isCompact && extras}
            </View>
          }
          onLayout={({ nativeEvent }) => setScale(getPictureScale(nativeEvent.layout.height))}
        >
          <View style={[styles.step, isCompact && styles.lowStep]}>
            {top ?? (
              <Image
                source={picture}
                contentFit="contain"
                style={isPhoto ? getPhotoStyle(scale) : { width: 150 * scale, height: 110 * scale }}
              />
            )}
            <TextView h1 align="center" mt={isCompact ? 8 : 16} accessibilityRole="header">
              {title}
            </TextView>
            {!!subtitle && scale > 0 && (
              <TextView light align="center" mt={8} style={isBright(color) && styles.dark}>
                {subtitle}
              </TextView>
            )}
            <View style={[styles.form, isCompact && styles.lowForm]}>
              {children}
              {isCompact && extras}
            </View>
          </View>
        </KeyboardAware>
      </Animated.View>
      <ScreenToast always={showsToastsWhenCovered} />
      <FocusEvents onWillBlur={cancelRequestsOnBack} />
    </Container>
  );
}

// `entering` would hide the content at first, and browsers remove the focus from hidden elements.
const fadeIn = {
  animationName: { from: { opacity: 0 } },
  animationDelay: 50,
  animationDuration: 300,
  animationFillMode: 'backwards',
} as const;

const horizontalPadding = palette.windowWidth <= 400 ? 16 : 32;

function getPhotoStyle(scale: number) {
  const size = (palette.windowHeight <= 600 ? 80 : 120) * scale;
  return {
    width: size,
    height: size,
    borderRadius: size / 2,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  };
}

const styles = StyleSheet.create({
  full: { flex: 1 },
  // As high as the header of other steps, so that toasts don't cover the field.
  headless: { paddingTop: 50 },
  header: { justifyContent: 'flex-end' },
  step: {
    flexGrow: 1,
    alignItems: 'center',
    paddingTop: 24,
    paddingBottom: 16,
    paddingHorizontal: horizontalPadding,
  },
  lowStep: { paddingTop: 8 },
  form: { width: '100%', marginTop: 24 },
  lowForm: { marginTop: 12 },
  dark: { color: palette.ink },
  action: { paddingTop: 8, paddingBottom: 16, paddingHorizontal: horizontalPadding },
  lowAction: { paddingTop: 4, paddingBottom: 8 },
});
