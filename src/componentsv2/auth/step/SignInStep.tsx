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
  line?: string;
  /** What the user enters. What was said of it goes when it changes. */
  about?: string;
  /** Gives the step its logout icon. */
  onLogout?: () => void;
  /** The phone's back button does nothing here. */
  blocksBack?: boolean;
  /** Shows toasts while another screen covers this one, too. */
  alwaysToasts?: boolean;
  maintenanceStatus?: boolean;
  retry?: () => void;
  /** The button that leads on. It stays in reach, right above an open keyboard. */
  action?: ReactNode;
  /** What is needed now stands at the end of the step, and must not stay hidden under the button. */
  showsEnd?: boolean;
  /** Stands under the button, or at the page's end when there is little room. */
  extras?: ReactNode;
  children?: ReactNode;
}

/** Over an open keyboard the picture makes way for the field, and on a small phone the line, too. */
const pictureScale = (height: number) => (height >= 530 ? 1 : height >= 400 ? 0.5 : 0);

/** Who goes back does not want to be signed in by an answer that is still to come. */
function giveUpOnBack({ action }: FocusChange): void {
  if (action === 'back') endSession();
}

/** What all steps of sign-up and login have in common. */
export function SignInStep({
  color,
  picture,
  isPhoto = false,
  top,
  title,
  line,
  about,
  onLogout,
  blocksBack = false,
  alwaysToasts,
  maintenanceStatus,
  retry,
  action,
  showsEnd,
  extras,
  children,
}: SignInStepProps) {
  const [scale, setScale] = useState(() => pictureScale(palette.windowHeight));
  const isLow = scale < 1;
  const isFocused = useIsFocused();
  useDismissOwnToasts(isFocused, about);
  useBackButton(() => blocksBack);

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
          scrollsToEnd={showsEnd}
          footer={
            <View style={[styles.action, isLow && styles.lowAction]}>
              {action}
              {!isLow && extras}
            </View>
          }
          onLayout={({ nativeEvent }) => setScale(pictureScale(nativeEvent.layout.height))}
        >
          <View style={[styles.step, isLow && styles.lowStep]}>
            {top ?? (
              <Image
                source={picture}
                contentFit="contain"
                style={isPhoto ? photoStyle(scale) : { width: 150 * scale, height: 110 * scale }}
              />
            )}
            <TextView h1 align="center" mt={isLow ? 8 : 16} accessibilityRole="header">
              {title}
            </TextView>
            {!!line && scale > 0 && (
              <TextView light align="center" mt={8}>
                {line}
              </TextView>
            )}
            <View style={[styles.form, isLow && styles.lowForm]}>
              {children}
              {isLow && extras}
            </View>
          </View>
        </KeyboardAware>
      </Animated.View>
      <ScreenToast always={alwaysToasts} />
      <FocusEvents onWillBlur={giveUpOnBack} />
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

const sides = palette.windowWidth <= 400 ? 16 : 32;

function photoStyle(scale: number) {
  const side = (palette.windowHeight <= 600 ? 80 : 120) * scale;
  return {
    width: side,
    height: side,
    borderRadius: side / 2,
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
    paddingHorizontal: sides,
  },
  lowStep: { paddingTop: 8 },
  form: { width: '100%', marginTop: 24 },
  lowForm: { marginTop: 12 },
  action: { paddingTop: 8, paddingBottom: 16, paddingHorizontal: sides },
  lowAction: { paddingTop: 4, paddingBottom: 8 },
});
