import { Image } from 'expo-image';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Button } from '../../ui/Button';
import { useInsets } from '../../ui/hooks/useInsets';
import { useSlideUp } from '../../ui/hooks/useSlideUp';
import { FullScreenModal } from '../../ui/overlays/FullScreenModal';
import { TextView } from '../../ui/TextView';
import { palette } from '../../ui/theme/palette';
import { logForStoredUser } from './logForStoredUser';
import type { OtaPackageDescription } from './scriptUpdate';

interface Props {
  updateDescription: OtaPackageDescription;
  updatePressed: () => void;
}

export function UpdateAvailableModal({ updateDescription, updatePressed }: Props) {
  const { version, release_note } = updateDescription;
  const slide = useSlideUp(palette.screenHeight, 300);
  const { bottom } = useInsets();
  const download = () => {
    updatePressed();
    void logForStoredUser('app_codepush');
  };
  return (
    <FullScreenModal transparent>
      <View style={styles.veil}>
        <Animated.View style={[styles.sheet, { paddingBottom: bottom }, slide]}>
          <View style={styles.head}>
            <Image source={require('../../imagesv2/shell/app-icon.svg')} style={styles.icon} />
            <View style={styles.title}>
              <TextView h2 accessibilityRole="header">
                Update available!
              </TextView>
              {!!version && <TextView light mt={4}>{`${version} `}</TextView>}
            </View>
          </View>
          {!!release_note && (
            <ScrollView style={styles.notes}>
              <TextView h3>What&apos;s new ?</TextView>
              <TextView small mt={8} lineHeight={20}>
                {release_note}
              </TextView>
            </ScrollView>
          )}
          <View style={styles.dock}>
            <Button primary label="DOWNLOAD UPDATE" onPress={download} />
          </View>
        </Animated.View>
      </View>
    </FullScreenModal>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.6)' },
  sheet: {
    overflow: 'hidden',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: palette.lightforeground,
  },
  head: { flexDirection: 'row', alignItems: 'center', padding: 16 },
  icon: { width: 65, height: 65 },
  title: { flex: 1, marginLeft: 16 },
  notes: { maxHeight: 240, marginHorizontal: 16 },
  dock: { padding: 16 },
});
