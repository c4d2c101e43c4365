import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../ui/Button';
import { Container } from '../../ui/layout/Container';
import { Body, Header, Title } from '../../ui/layout/Header';
import { FullScreenModal } from '../../ui/overlays/FullScreenModal';
import { TextView } from '../../ui/TextView';

interface Props {
  percent: number;
  rebootButtonVisible: boolean;
  onRebootPress: () => void;
}

const SIZE = 200;

/** Covers the app while a script update downloads. The logo fills with colour. */
export function UpdateProgressModal({ percent, rebootButtonVisible, onRebootPress }: Props) {
  return (
    <FullScreenModal transparent>
      <Container>
        <Header>
          <Body>
            <Title>Updating</Title>
          </Body>
        </Header>
        <View style={styles.middle}>
          <View
            accessibilityRole="progressbar"
            aria-valuemin={0}
            aria-valuemax={100}
            aria-valuenow={Math.round(percent * 100)}
            collapsable={false}
          >
            <Image
              source={require('../../imagesv2/shell/update-logo-grey.svg')}
              style={styles.logo}
            />
            <View style={[styles.filled, { height: SIZE * percent }]}>
              <Image
                source={require('../../imagesv2/shell/update-logo.svg')}
                style={[styles.logo, styles.fromBelow]}
              />
            </View>
          </View>
          <TextView h2 align="center" mt={32}>
            We&apos;re making Zorvani awesome
          </TextView>
          <TextView small align="center" mt={8} opacity={0.8}>
            Once it&apos;s updated you can continue playing
          </TextView>
        </View>
        {percent > 0.99 && rebootButtonVisible && (
          <View style={styles.dock}>
            <Button primary label="RESTART APP" onPress={onRebootPress} />
          </View>
        )}
      </Container>
    </FullScreenModal>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  dock: { padding: 16 },
  logo: { width: SIZE, height: SIZE },
  filled: { position: 'absolute', left: 0, right: 0, bottom: 0, overflow: 'hidden' },
  fromBelow: { position: 'absolute', bottom: 0 },
});
