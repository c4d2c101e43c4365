import { useRef, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { toDataUri } from '../../core/dataUri';
import { CameraPreview } from '../../platform/camera';
import type { CameraHandle, CameraStatus } from '../../platform/camera/types';
import { device } from '../../platform/device';
import { gallery } from '../../platform/gallery';
import { useIsFocused } from '../../shell/NavigationService';
import { useInsets } from '../hooks/useInsets';
import { usePending } from '../hooks/usePending';
import { Icon } from '../Icon';
import { IconButton } from '../IconButton';
import { Loader } from '../Loader';
import { ScreenModal } from '../overlays/ScreenModal';
import { TextView } from '../TextView';
import { icons, miscIcons } from '../theme/icons';
import { palette } from '../theme/palette';
import { cameraPermission, ShutterButton, TorchButton } from './cameraControls';
import { explainMissingCamera } from './explainMissingCamera';
import { requestSettingsPermission } from './requestSettingsPermission';

export interface PickedImage {
  source: string;
  uri: string;
  fileName?: string;
}

interface CustomCameraProps {
  /** Called with the photo. The parent then closes the camera. */
  setImage: (image: PickedImage) => void;
  /** Called with 1 if the user closes the camera without a photo. */
  changeStatus: (status: 1) => void;
  /** Starts with the front lens. */
  defaultValue?: boolean;
}

/** In pixels. Larger photos take more than a minute to upload at 100 kbit/s, and never arrive. */
const maxSizes = { taken: '1280x960', picked: 1024 };

/** Takes a photo or picks one from the gallery. Stays open if that fails or is cancelled. */
export const CustomCamera = (props: CustomCameraProps) =>
  // Starts again when the user returns: Android never finishes an interrupted photo.
  useIsFocused() && <OpenCamera {...props} />;

function OpenCamera({ setImage, changeStatus, defaultValue = false }: CustomCameraProps) {
  const camera = useRef<CameraHandle>(null);
  const [isShown, setShown] = useState(true);
  const [isReady, setReady] = useState(false);
  const [lens, setLens] = useState<'front' | 'back'>(defaultValue ? 'front' : 'back');
  const [isTorchOn, setTorchOn] = useState(false);
  const { top, bottom } = useInsets();

  const close = () => {
    changeStatus(1);
    setShown(false);
  };

  const followStatus = (status: CameraStatus) => {
    if (status === 'refused' || status === 'unavailable') close();
    if (status === 'unavailable') void explainMissingCamera();
    // The controls stay visible while the other lens starts.
    if (status === 'ready') setReady(true);
  };

  const [isTaking, takePhoto] = usePending(async () => {
    const shot = await camera.current?.capture({ quality: 0.5 }).catch(() => null);
    // `camera.current` is null if the user has left the camera.
    if (shot?.uri && camera.current) setImage({ source: toDataUri(shot.base64), uri: shot.uri });
  });

  // Otherwise a second tap would open the phone's gallery again, behind the first one.
  const [, pickPhoto] = usePending(async () => {
    const isRefused = await requestSettingsPermission({
      permission: 'READ_EXTERNAL_STORAGE',
      permissionName: device.apiLevel > 30 ? 'Photos and Videos' : 'Storage',
    }).catch(() => true);
    if (isRefused) return;

    const options = { title: 'Profile Picture', crop: true, maxSize: maxSizes.picked };
    const picture = await gallery.pick(options).catch(() => null);
    if (!picture?.uri) return;
    const { uri, base64, fileName } = picture;
    setImage({ source: toDataUri(base64), uri, ...(fileName && { fileName }) });
  });

  if (!isShown) return null;
  return (
    <ScreenModal onBack={close}>
      <View style={styles.window}>
        <CameraPreview
          ref={camera}
          lens={lens}
          torch={isTorchOn}
          pictureSize={maxSizes.taken}
          permission={cameraPermission}
          onStatus={followStatus}
          style={StyleSheet.absoluteFill}
        />
        {!isReady && <Loader description="Loading Camera" />}
        {isReady && (
          <>
            <IconButton
              width={50}
              height={50}
              accessibilityLabel="Back"
              onPress={close}
              style={{ marginTop: top }}
            >
              <Icon name={icons.back} />
            </IconButton>
            <View style={[styles.controls, { paddingBottom: 12 + bottom }]}>
              <View style={styles.choice}>
                <TextView smallBold>{' TAKE PHOTO '}</TextView>
                <TouchableOpacity
                  accessibilityRole="button"
                  onPress={pickPhoto}
                  style={styles.upload}
                >
                  <TextView small>{' UPLOAD '}</TextView>
                </TouchableOpacity>
              </View>
              <View style={styles.row}>
                <IconButton
                  width={70}
                  height={60}
                  accessibilityLabel="Switch lens"
                  onPress={() => setLens(lens === 'front' ? 'back' : 'front')}
                >
                  <Icon name={miscIcons.camera_flip} width={35} height={30} fillColor="#fff" />
                </IconButton>
                <ShutterButton disabled={isTaking} onPress={takePhoto} />
                <TorchButton isOn={isTorchOn} onChange={setTorchOn} width={70} />
              </View>
            </View>
          </>
        )}
      </View>
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: palette.background },
  controls: { marginTop: 'auto', backgroundColor: 'rgba(0,0,0,0.4)' },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: '20%',
  },
  upload: { height: 44, justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
