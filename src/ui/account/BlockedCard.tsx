import { Image, type ImageProps } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../Button';
import { FullScreenModal } from '../overlays/FullScreenModal';
import { SlideUpCard } from '../overlays/SlideUpCard';
import { TextView } from '../TextView';
import { palette } from '../theme/palette';

interface BlockedCardProps {
  /** True if the account is blocked, and not only the action. */
  isBlocked?: boolean;
  picture: ImageProps['source'];
  heading: string;
  contact: string;
  /** Without a button, the user cannot leave this screen. */
  button?: { label: string; onPress: () => void };
  children: ReactNode;
}

export function BlockedCard(props: BlockedCardProps) {
  const { isBlocked, picture, heading, contact, button, children } = props;
  return (
    <FullScreenModal transparent>
      <SlideUpCard>
        <View style={styles.panel}>
          {isBlocked && (
            <TextView h2 align="center" style={styles.title}>
              Account Blocked
            </TextView>
          )}
          <Image source={picture} style={styles.picture} />
          <TextView h1 align="center" mt={16} style={{ color: palette.red }}>
            {heading}
          </TextView>
          {children}
          <View style={styles.line} />
          <TextView small fontSize={18} opacity={0.8} align="center" mt={16} style={styles.text}>
            {contact}
          </TextView>
        </View>
        {button && (
          <Button
            primary
            width="40%"
            borderRadius={10}
            style={styles.button}
            label={button.label}
            onPress={button.onPress}
          />
        )}
      </SlideUpCard>
    </FullScreenModal>
  );
}

/** In points. Low phones need the space for the button. */
const pictureSize = palette.windowHeight < 700 ? 100 : 180;

const styles = StyleSheet.create({
  panel: {
    padding: 16,
    // Room for the button, which overlaps the lower edge.
    paddingBottom: 40,
    borderRadius: 4,
    backgroundColor: '#FFF',
  },
  title: { color: palette.darkforeground },
  picture: { width: pictureSize, height: pictureSize, alignSelf: 'center' },
  text: { color: '#000' },
  line: { height: 1, backgroundColor: 'rgba(0,0,0,0.12)' },
  button: { marginTop: -20, alignSelf: 'center', backgroundColor: palette.red },
});
