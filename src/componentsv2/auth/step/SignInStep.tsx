import { Image, type ImageProps } from 'expo-image';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { endSession } from '../../../api/http/client';
import { type FocusChange, FocusEvents, useIsFocused } from '../../../shell/NavigationService';
import { Container } from '../../../ui/Container';
import { Header, Right } from '../../../ui/Header';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { icons } from '../../../ui/icons';
import { KeyboardAware } from '../../../ui/KeyboardAware';
import { palette } from '../../../ui/palette';
import { ScreenToast } from '../../../ui/ScreenToast';
import { TextView } from '../../../ui/TextView';
import { useBackButton } from '../../../ui/useBackButton';
import { useDismissOwnToasts } from './useDismissOwnToasts';

interface SignInStepProps {
  color: string;
  /** 150 wide and 110 high. */
  picture?: ImageProps['source'];
  /** The picture is the user's own: a round one. */
  isPhoto?: boolean;
  /** In the picture's place. */
  top?: ReactNode;
  title: string;
  subtitle?: string;
  /** What the user enters. What was said of it goes when it changes. */
  input?: string;
  /** Gives the step its logout icon. */
  onLogout?: () => void;
  /** The phone's back button does nothing here. */
  disablesBackButton?: boolean;
  /** Shows toasts while another screen covers this one, too. */
  showsToastsWhenCovered?: boolean;
  maintenanceStatus?: boolean;
  retry?: () => void;
  /** The button that leads on. It stays in reach, right above an open keyboard. */
  action?: ReactNode;
  /** What is needed now stands at the end of the step, and must not stay hidden under the button. */
  scrollsToEnd?: boolean;
  /** Stands under the button, or at the page's end when there is little room. */
  extras?: ReactNode;
  children?: ReactNode;
}

/** Over an open keyboard the picture makes way for the field, and on a small phone the line, too. */
const getPictureScale = (height: number) => (height >= 530 ? 1 : height >= 400 ? 0.5 : 0);

/** Who goes back does not want to be signed in by an answer that is still to come. */
function cancelRequestsOnBack({ action }: FocusChange): void {
  if (action === 'back') endSession();
}

/** What all steps of sign-up and login have in common. */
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
              <TextView light align="center" mt={8}>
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

// An `entering` animation would hide the content at first, and a browser takes the focus from what is hidden.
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
  // Begins as far down as the others: a toast covers no field.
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
  action: { paddingTop: 8, paddingBottom: 16, paddingHorizontal: horizontalPadding },
  lowAction: { paddingTop: 4, paddingBottom: 8 },
});
