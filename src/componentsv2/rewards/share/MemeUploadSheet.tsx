import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import type { Id } from '../../../core/records/id';
import { gallery } from '../../../platform/gallery';
import type { PickedPicture } from '../../../platform/gallery/types';
import { Button } from '../../../ui/Button';
import { usePending } from '../../../ui/hooks/usePending';
import { LiveRegion } from '../../../ui/LiveRegion';
import { Sheet } from '../../../ui/overlays/Sheet';
import { TextView } from '../../../ui/TextView';
import { footerStyle } from '../../../ui/theme/footerStyle';
import { palette } from '../../../ui/theme/palette';
import { getBase64Size, MAX_BYTES } from './memeSize';

interface MemeUploadSheetProps {
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  actions: Pick<Actions, 'postInfluencerMeme'>;
  userId?: Id;
}

export function MemeUploadSheet(props: MemeUploadSheetProps) {
  const { modalVisible, setModalVisible, actions, userId } = props;
  const [picture, setPicture] = useState<PickedPicture | null>(null);
  const [isSending, setSending] = useState(false);
  const isTooLarge = picture !== null && getBase64Size(picture.base64) > MAX_BYTES;
  const close = () => setModalVisible(false);

  const [, pick] = usePending(async () => {
    const chosen = await gallery.pick({ crop: false }).catch(() => null);
    if (chosen) setPicture(chosen);
  });
  const submit = () => {
    if (!picture || isSending) return;
    setSending(true);
    void actions.postInfluencerMeme(picture.base64).finally(() => setSending(false));
    callAllEvents('glimmo_upload_meme', userId);
    setPicture(null);
    close();
  };

  return (
    <Sheet
      isOpen={modalVisible}
      onClose={close}
      footer={
        <View style={[footerStyle, styles.foot]}>
          <Button
            quaternary
            style={styles.half}
            label="Close"
            textTransform="uppercase"
            onPress={close}
          />
          <Button
            primary
            style={styles.half}
            disabled={!isSending && (!picture || isTooLarge)}
            loading={isSending}
            label="SUBMIT"
            onPress={submit}
          />
        </View>
      }
    >
      <View style={styles.column}>
        <TextView h2 accessibilityRole="header">
          Upload your meme
        </TextView>
        <TextView align="center" opacity={0.8} mt={8} mb={16}>
          {'Attach your funny meme explaining\nany helpful or unique features in Zorvani.'}
        </TextView>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={picture ? 'Choose another picture' : undefined}
          onPress={pick}
          style={({ pressed }) => [
            styles.card,
            !picture && styles.empty,
            pressed && styles.pressed,
          ]}
        >
          {picture ? (
            <Image source={picture.uri} contentFit="contain" style={StyleSheet.absoluteFill} />
          ) : (
            <>
              <Image
                source={require('../../../imagesv2/rewards/pick-meme.svg')}
                style={styles.camera}
              />
              <TextView extraSmall align="center" opacity={0.8}>
                Attach image file less than 3mb
              </TextView>
            </>
          )}
        </Pressable>
        <LiveRegion>
          {isTooLarge && (
            <TextView smallBold mt={12} style={styles.warning}>
              Maximum upload size is 3Mb
            </TextView>
          )}
        </LiveRegion>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', padding: 16 },
  card: {
    width: 213,
    height: 255,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 24,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: palette.card,
  },
  empty: { borderWidth: 1, borderStyle: 'dashed', borderColor: 'rgba(255, 255, 255, 0.32)' },
  pressed: { opacity: 0.8 },
  camera: { width: 48, height: 48 },
  warning: { color: palette.red },
  foot: { flexDirection: 'row', gap: 12 },
  half: { flex: 1, width: 'auto' },
});
