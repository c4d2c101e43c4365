/*
 * Draws the top of a rival's profile: the back button, a photo that opens in full size, the name,
 * the XP, and whatever the parent passes as `children`. The space on the screen picks one of two
 * layouts, and the compact one leaves out the XP. The only state is whether the large photo is
 * open.
 */
import { Image } from 'expo-image';
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { formatIndianCurrency } from '../../../core/format/currency';
import type { RivalProfile } from '../../../core/records/social';
import { Avatar } from '../../../ui/Avatar';
import { useHasLittleHeight } from '../../../ui/hooks/useHasLittleHeight';
import { useInsets } from '../../../ui/hooks/useInsets';
import { BackButton } from '../../../ui/layout/BackButton';
import { ImageModal } from '../../../ui/overlays/ImageModal';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { icons } from '../../../ui/theme/icons';
import { levelColor } from '../../../ui/theme/levelColors';
import { palette } from '../../../ui/theme/palette';

interface RivalHeaderProps {
  profile: RivalProfile;
  onBack: () => void;
  children?: ReactNode;
}

/** In points. Long names get a smaller font, to fit beside the menu. */
const MAX_NAME_WIDTH = 225;

/** Above the keyboard and on half a screen, it only has room for a small photo and the name. */
export function RivalHeader({ profile, onBack, children }: RivalHeaderProps) {
  // The font size is `MAX_NAME_WIDTH` divided by the name's length, with 22 as the limit, or 18 if
  // compact. A name of 10 letters would get 22.5 and is held at 22, one of 15 gets 15. An empty
  // name divides by 0, which gives Infinity, so the limit applies. An XP of 0 is still shown, only
  // undefined hides it.
  const { team_name: name = '', level, xp_earned: xp } = profile;
  const { profile_photo_small: photo, profile_photo_large } = profile;
  // `||` also replaces an empty string. With neither photo, the button around the avatar is
  // disabled.
  const largePhoto = profile_photo_large || photo;
  const [isPhotoOpen, setPhotoOpen] = useState(false);
  // The background starts this far above the header, so that it also fills the inset at the top of
  // the screen.
  const { top } = useInsets();
  const isCompact = useHasLittleHeight();

  return (
    <View style={[styles.header, isCompact && styles.low]}>
      <Image
        source={require('../../../imagesv2/chat/profile-ground.svg')}
        contentFit="fill"
        style={[StyleSheet.absoluteFill, { top: -top }]}
      />
      <BackButton onPress={onBack} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Photo of ${name}`}
        disabled={!largePhoto}
        onPress={() => setPhotoOpen(true)}
        style={isCompact ? styles.lowPhoto : styles.photo}
      >
        <Avatar md={isCompact} xl src={photo} userLevel={level} fillColor={levelColor(level)} />
      </Pressable>
      <View style={[styles.texts, isCompact && styles.lowTexts]}>
        <TextView
          h2
          truncate
          accessibilityRole="header"
          fontSize={Math.min(isCompact ? 18 : 22, MAX_NAME_WIDTH / name.length)}
        >
          {name}
        </TextView>
        {!isCompact && xp !== undefined && (
          <View style={styles.xp}>
            <TextView smallBold style={tabular}>
              {formatIndianCurrency(xp)}
            </TextView>
            <SvgDrawing svg={icons.xpBadge} width={18} height={18} />
          </View>
        )}
      </View>
      {children}
      <ImageModal visible={isPhotoOpen} src={largePhoto} cancelAction={() => setPhotoOpen(false)} />
    </View>
  );
}

/**
 * The height follows the window: a width of 392 gives at least 140. It is computed once, when the
 * module loads.
 */
const styles = StyleSheet.create({
  header: { minHeight: palette.windowWidth / 2.8, flexDirection: 'row', alignItems: 'flex-start' },
  low: { minHeight: 50, alignItems: 'center' },
  photo: { paddingTop: 16, paddingBottom: 20 },
  lowPhoto: { paddingBottom: 4 },
  texts: { flex: 1, gap: 4, paddingTop: 36, paddingLeft: 14 },
  lowTexts: { paddingTop: 0 },
  xp: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
