import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Button } from '../../../ui/Button';
import { TextView } from '../../../ui/TextView';

interface ClubTalkStartViewProps {
  isBusy: boolean;
  start: () => void;
  children: ReactNode;
}

export const ClubTalkStartView = ({ isBusy, start, children }: ClubTalkStartViewProps) => (
  <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
    <Image
      source={require('../../../imagesv2/club/no-talk-yet.svg')}
      contentFit="contain"
      style={styles.picture}
    />
    <Button
      primary
      enablethrottle
      width={200}
      style={styles.button}
      loading={isBusy}
      label="START CLUB TALK"
      fontSize={14}
      onPress={start}
    />
    <TextView align="center" mt={16}>
      {'Huddle to discuss the game plans\n& strategies with your club'}
    </TextView>
    <TextView extraSmall align="center" opacity={0.6} mt={12} style={styles.note}>
      Once started, all the members will get notified to join this Clubtalk
    </TextView>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  picture: { width: 280, height: 220, marginBottom: 16 },
  button: { paddingHorizontal: 8 },
  note: { width: 260, marginBottom: 8 },
});
