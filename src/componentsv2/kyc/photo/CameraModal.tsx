/*
 * Shows the card camera in a modal of its own, with a title, a back button and a hint. It adds
 * only layout: taking, picking and cropping the photo is left to `CardCamera`, which reports the
 * result straight to the caller.
 */
import { StyleSheet, View } from 'react-native';

import type { Actions } from '../../../api';
import type { Id } from '../../../core/records/id';
import type { CropOptions } from '../../../platform/gallery/types';
import { useInsets } from '../../../ui/hooks/useInsets';
import { BackButton } from '../../../ui/layout/BackButton';
import { Body, Header, Left, Title } from '../../../ui/layout/Header';
import { ScreenModal } from '../../../ui/overlays/ScreenModal';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import type { CardPhoto } from './acceptPhoto';
import { CardCamera, textShadow } from './CardCamera';

interface CameraModalProps {
  userId?: Id;
  actions: Actions;
  title: string;
  hint: string;
  crop: CropOptions;
  events: { shot: string; pick: string };
  /** Opens the gallery without requesting the permission first. */
  skipsPermissionPrompt?: boolean;
  /**
   * Does not close the modal; the caller has to do that when it has the photo.
   */
  onPhoto: (photo: CardPhoto) => void;
  onClose: () => void;
}

/**
 * `camera` collects the remaining props, which go to `CardCamera` unchanged. `onClose` serves
 * three cases: the back button, the modal's own back action, and a camera that is refused or
 * unavailable.
 */
export function CameraModal({ title, hint, onClose, ...camera }: CameraModalProps) {
  const { top, bottom } = useInsets();
  return (
    <ScreenModal onBack={onClose}>
      <View style={[styles.window, { paddingTop: top, paddingBottom: bottom }]}>
        <Header>
          <Left>
            <BackButton onPress={onClose} />
          </Left>
          <Body>
            <Title customStyle={styles.title}>{title}</Title>
          </Body>
        </Header>
        <CardCamera
          {...camera}
          frame={{ color: palette.primary, width: 0.96 }}
          hint={
            <TextView small align="center" lineHeight={20} style={textShadow}>
              {hint}
            </TextView>
          }
          onRefused={onClose}
        />
      </View>
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: palette.background },
  title: { textAlign: 'left' },
});
