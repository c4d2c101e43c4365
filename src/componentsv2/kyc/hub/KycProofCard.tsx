import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { icons, miscIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import type { KycProofStatus } from './getKycState';

const labels: Record<KycProofStatus, { text: string; color: string }> = {
  verified: { text: 'Verified', color: palette.secondary },
  rejected: { text: 'is Rejected', color: palette.red },
  pending: { text: 'Added', color: '#6CE0FF' },
  missing: { text: 'Not Added', color: palette.yellow },
};

interface KycProofCardProps {
  picture: number;
  title: string;
  description: string;
  status: KycProofStatus;
  onPress: () => void;
}

export function KycProofCard({ picture, title, description, status, onPress }: KycProofCardProps) {
  const { text, color } = labels[status];
  const isRejected = status === 'rejected';

  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.card, isRejected && styles.rejected]}
    >
      <Image source={picture} style={styles.picture} />
      <View style={styles.texts}>
        <View style={styles.titles}>
          <TextView h3 style={isRejected && { color }}>
            {title}
          </TextView>
          <View style={styles.status}>
            <TextView small style={[styles.slanted, { color }]}>
              {/* Without the space, Android cuts off the last italic letter. */}
              {`${text}\u00A0`}
            </TextView>
            {isRejected && (
              <Icon name={miscIcons.close} width={15} height={15} fillColor={palette.red} />
            )}
          </View>
        </View>
        <TextView extraSmall opacity={0.6} lineHeight={16}>
          {description}
        </TextView>
        {isRejected && (
          <TextView extraSmallBold mt={4}>
            Tap to correct it
          </TextView>
        )}
      </View>
      {(isRejected || status === 'missing') && (
        <Icon name={icons.rightArrow} width={15} height={15} />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    minHeight: 80,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderColor: palette.hairline,
    borderRadius: 12,
    backgroundColor: palette.darkforeground,
  },
  rejected: { borderColor: '#EB1C24' },
  picture: { width: 48, height: 48 },
  texts: { flex: 1, gap: 2 },
  titles: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  status: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  slanted: { fontStyle: 'italic' },
});
