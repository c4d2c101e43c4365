import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { bases } from '../../../core/config';
import { Button } from '../../../ui/Button';
import { palette } from '../../../ui/palette';
import { ScreenWindow } from '../../../ui/ScreenWindow';
import { TextView } from '../../../ui/TextView';

const instructions = [
  'The Probable XI announced will be from non-official sources.',
  'Please do your own research for Playing XI for this match.',
  "This match won't be cancelled even if the announced Probable XI is inaccurate.",
];

/** What to know before the first squad for a match whose lineups may be wrong. */
export function PoorBroadcastNotice() {
  const [isRead, setRead] = useState(false);
  const close = () => setRead(true);
  if (isRead) return null;
  return (
    <ScreenWindow onBack={close}>
      <View style={styles.veil}>
        <View style={styles.card}>
          <Image
            source={`${bases.productionFiles.url}/banners/appbanners/announcement.png`}
            contentFit="cover"
            style={styles.picture}
          />
          <TextView h2 accessibilityRole="header">
            Poor broadcast match
          </TextView>
          {instructions.map((text) => (
            <TextView key={text} light>
              {text}
            </TextView>
          ))}
          <Button primary borderRadius={25} onPress={close}>
            <TextView btnLight>OKAY</TextView>
          </Button>
        </View>
      </View>
    </ScreenWindow>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, justifyContent: 'center', padding: 16, backgroundColor: 'rgba(0,0,0,0.7)' },
  card: { gap: 12, padding: 16, borderRadius: 12, backgroundColor: palette.background },
  picture: { height: 140, borderRadius: 8 },
});
