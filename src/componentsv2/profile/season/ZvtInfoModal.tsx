import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import type { ZvtInfo } from '../../../core/records/user';
import { ScreenModal } from '../../../ui/overlays/ScreenModal';
import { SlideUpCard } from '../../../ui/overlays/SlideUpCard';
import { RoundCloseButton } from '../../../ui/RoundCloseButton';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';

interface ZvtInfoModalProps {
  zvtInfo: ZvtInfo;
  cancelAction: () => void;
}

/** Explains the season's tokens. */
export const ZvtInfoModal = ({ zvtInfo, cancelAction }: ZvtInfoModalProps) => (
  <ScreenModal onBack={cancelAction}>
    <SlideUpCard style={styles.column}>
      <View style={styles.card}>
        <Image
          source={zvtInfo.image || require('../../../imagesv2/profile/season-badge.svg')}
          contentFit="contain"
          style={styles.picture}
        />
        <TextView h2 align="center" accessibilityRole="header">
          {zvtInfo.title || 'How points are Considered?'}
        </TextView>
        {zvtInfo.description?.map((line, index) => (
          <TextView key={index} light align="center" lineHeight={20}>
            {line}
          </TextView>
        ))}
      </View>
      <RoundCloseButton onPress={cancelAction} />
    </SlideUpCard>
  </ScreenModal>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 24 },
  card: { ...card, alignSelf: 'stretch', alignItems: 'center', gap: 12, padding: 24 },
  picture: { width: 140, height: 50 },
});
