import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { Club } from '../../../core/records/social';
import { ClubEmblem } from '../../../ui/game/ClubEmblem';
import { useHasLittleHeight } from '../../../ui/hooks/useHasLittleHeight';
import { useInsets } from '../../../ui/hooks/useInsets';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { BackButton } from '../../../ui/layout/BackButton';
import { ImageModal } from '../../../ui/overlays/ImageModal';
import { TextView } from '../../../ui/TextView';
import { icons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';

interface ClubHeaderProps {
  club: Club;
  onBack: () => void;
  onMenu?: () => void;
}

/** Longer names get a smaller font, to fit beside the menu. */
const SHORT_NAME_LENGTH = 11;

/** Above the keyboard and on half a screen, it only has room for a small picture and the name. */
export function ClubHeader({ club, onBack, onMenu }: ClubHeaderProps) {
  const { club_name: name = '' } = club;
  const [isLarge, setLarge] = useState(false);
  const { top } = useInsets();
  const isCompact = useHasLittleHeight();
  return (
    <View style={[styles.header, isCompact && styles.low]}>
      <Image
        source={require('../../../imagesv2/club/club-ground.svg')}
        contentFit="fill"
        style={[StyleSheet.absoluteFill, { top: -top }]}
      />
      <BackButton onPress={onBack} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Picture of the club"
        disabled={!club.dp}
        onPress={() => setLarge(true)}
      >
        <ClubEmblem picture={club.dp} level={club.admin_level} width={isCompact ? 30 : 66} />
      </Pressable>
      <View style={[styles.texts, isCompact && styles.lowTexts]}>
        <TextView
          h2
          truncate
          fontSize={name.length > SHORT_NAME_LENGTH ? 17 : 22}
          accessibilityRole="header"
        >
          {name}
        </TextView>
        {!isCompact && (
          <TextView extraSmallLight truncate2>
            {club.description}
          </TextView>
        )}
      </View>
      {onMenu ? (
        <IconButton accessibilityLabel="Menu" width={50} height={50} onPress={onMenu}>
          <Icon name={icons.more} width={24} height={24} />
        </IconButton>
      ) : (
        <View style={styles.place} />
      )}
      <ImageModal
        visible={isLarge}
        src={club.dp_large || club.dp}
        cancelAction={() => setLarge(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    height: palette.windowWidth / 2.8,
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingTop: 8,
  },
  low: { height: 50, alignItems: 'center', paddingTop: 0 },
  texts: { flex: 1, height: 88, justifyContent: 'center', gap: 2, marginLeft: 8 },
  lowTexts: { height: 'auto' },
  place: { width: 12 },
});
